using System.Xml.Linq;
using GamePlayLogic;
using static GamePlayLogic.WordDirection;

namespace Gridlume.Tools;

/// <summary>
/// The ready-made boards of the first five levels of some themes: what nearly every player sees first, so their words are chosen by
/// hand. The first lesson raises fixed cells of level 1, and its word must lie on them.
/// </summary>
public static class Starters
{
    const int Rows = 7;
    const int Columns = 5;
    const string English = "Levels", Spanish = "ES-Levels", Portuguese = "PT-Levels";

    /// <param name="Folder">Its language's.</param>
    /// <param name="Lesson">The word of the first lesson. It stands first in the list of Animals, second in the others.</param>
    /// <param name="At">Its first cell.</param>
    sealed record Starter(string Folder, string Theme, string Lesson, Cell At, WordDirection Direction, params string[] Levels);

    static readonly Starter[] Themes =
    [
        new(English, "Animals", "CAT", new(0, 0), Top_to_Bottom,
            "CAT LION DUCK", "BEAR FROG OWL TIGER", "FISH GOAT SWAN HORSE", "DOG WOLF SEAL PANDA", "DEER TOAD FOX CRAB WHALE"),
        new(English, "Nature", "TREE", new(1, 1), Top_to_Bottom,
            "RAIN TREE CLOUD", "LEAF LAKE ROCK RIVER", "MOON WIND BEACH GRASS", "BIRD SNOW HILL OCEAN", "SKY ROSE POND SEED STORM"),
        new(English, "IntheHouse", "SOFA", new(1, 1), Top_to_Bottom,
            "LAMP SOFA CHAIR", "DOOR SINK ROOF TABLE", "ROOM OVEN CLOCK TOWEL", "BED VASE SOAP PLATE", "KEY FORK WALL DESK COUCH"),
        new(English, "Food", "COOKIE", new(0, 0), Top_to_Bottom,
            "RICE COOKIE MILK", "CAKE CORN PEAR BREAD", "SOUP TACO APPLE PIZZA", "EGG PLUM BEAN LEMON", "PIE KIWI STEW CHIP GRAPE"),
        new(English, "RoadTrip", "TRUCK", new(6, 0), Left_to_Right,
            "ROAD TRUCK TIRE", "SIGN TRIP HORN MOTEL", "TOWN MILE DRIVE WHEEL", "MAP LANE STOP HOTEL", "BUS EXIT FUEL SEAT DINER"),
        new(English, "Shopping", "SHOP", new(1, 1), Top_to_Bottom,
            "CART SHOP MONEY", "CASH LIST CARD STORE", "GIFT MALL PRICE PURSE", "BAG COST SIZE SHOES", "BUY COIN SALE DEAL AISLE"),

        new(Spanish, "Animals", "GATO", new(0, 0), Left_to_Right,
            "GATO LOBO VACA", "OSO RANA PATO TIGRE", "MONO FOCA CISNE OVEJA", "PEZ LORO MULA CEBRA", "SAPO PUMA AVE PAVO KOALA"),
        new(Spanish, "Nature", "LAGO", new(2, 0), Left_to_Right,
            "FLOR LAGO PLAYA", "HOJA ROCA NUBE SELVA", "LUNA RAMA ARENA NIEVE", "SOL ISLA AGUA CAMPO", "MAR PINO ROSA LAVA CIELO"),
        new(Spanish, "IntheHouse", "CAMA", new(1, 1), Top_to_Bottom,
            "MESA CAMA SILLA", "VASO TAZA PISO PLATO", "FOCO SALA RELOJ LLAVE", "LUZ OLLA TINA DUCHA", "GAS CUNA REJA MURO TECHO"),

        new(Portuguese, "Animals", "GATO", new(0, 0), Left_to_Right,
            "GATO LOBO VACA", "BOI SAPO MULA TIGRE", "URSO FOCA PEIXE ZEBRA", "EMA GALO TATU COBRA", "RATO BODE AVE ANTA PANDA"),
        new(Portuguese, "Nature", "LAGO", new(1, 0), Left_to_Right,
            "FLOR LAGO PRAIA", "ILHA NEVE MATA FOLHA", "ONDA ROSA AREIA CHUVA", "SOL RAIZ VALE NUVEM", "MAR DUNA GELO RAIO PEDRA"),
        new(Portuguese, "IntheHouse", "CAMA", new(1, 1), Top_to_Bottom,
            "MESA CAMA PORTA", "COPO VASO SALA PRATO", "FACA TETO CHAVE MANTA", "PIA VELA REDE FORNO", "LUZ MURO PISO RALO BALDE"),
    ];

    public static void Write(string content)
    {
        foreach (var theme in Themes)
        {
            var folder = Directory.CreateDirectory(Path.Combine(content, "Xmls", theme.Folder, theme.Theme)).FullName;
            foreach (var (i, words) in theme.Levels.Index())
            {
                var grid = LayOut(words.Split(' '), i == 0 ? theme : null, isSlanted: i >= 3);
                File.WriteAllText(Path.Combine(folder, $"{i + 1}.xml"), Xml(theme.Theme, i + 1, words.Split(' '), grid) + "\n");
            }
        }
    }

    /// <summary>Tries one seed after the other until the lesson's word lies where it must.</summary>
    static Grid LayOut(string[] words, Starter? lesson, bool isSlanted)
    {
        for (var seed = 1; ; seed++)
        {
            // The generator keeps six letters off a board of seven rows. Give it one more, and take that away again if it stays empty.
            var rows = words.Any(word => word.Length > Grid.LongestWord(Rows, Columns)) ? Rows + 1 : Rows;
            var grid = Grid.PrepareGrid(new(rows, Columns, words)
            {
                Directions = isSlanted ? [Left_to_Right, Top_to_Bottom, TopLeft_to_BottomRight] : [Left_to_Right, Top_to_Bottom],
            }, new Random(seed))!;
            var taught = grid.filledWords.Find(word => word.Text == lesson?.Lesson);
            if (grid.filledWords.Count == words.Length
                && grid.filledWords.TrueForAll(word => word.First.Row < Rows && word.Last.Row < Rows)
                && (lesson is null || taught is not null && taught.First == lesson.At && taught.Direction == lesson.Direction))
            {
                return grid;
            }
        }
    }

    static XElement Xml(string theme, int level, string[] words, Grid grid) => new("Resources",
        new XElement("Classic_Current_Details",
            new XElement("SlotNo", 1),
            new XElement("grid", string.Join(',', grid.cells.Take(Rows * Columns).Select(cell => cell.letter))),
            new XElement("Category", theme),
            new XElement("OtherMode", GameMode.Classic_WithoutTimer),
            new XElement("Mode", DifficultyType.Easy),
            new XElement("Levelno", level),
            new XElement("Hint",
                from word in words.Index()
                let placed = grid.filledWords.Find(placed => placed.Text == word.Item)!
                select new XElement($"Hint{word.Index + 1}", new XAttribute("first", placed.First), new XAttribute("last", placed.Last), new XAttribute("Name", word.Item))),
            new XElement("FindWord", new XAttribute("value", ""))));
}
