namespace Gridlume;

public static class GameAssembly;
