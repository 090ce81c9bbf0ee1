Console.WriteLine("Gridlume");
