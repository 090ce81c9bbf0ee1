namespace Gridlume;

/// <summary>A game on the badge, which shows its picture and tells it from the others by its name.</summary>
public sealed record SpotAdDetails1(Artwork? gameImages = null, string gameName = "", string AndroidUrl = "", string IosUrl = "");
