namespace Gridlume;

public enum conditionExpression { Equals, NotEquals, GreaterThen, GreaterThenOrEquals, LessThen, LessThenOrEquals }

/// <summary>What a row must have to be wanted.</summary>
public sealed record QueryConditions(
    string fieldName, string fieldValue, DataType fieldDataType = DataType.String, conditionExpression condition = conditionExpression.Equals)
{
    public bool IsMetBy(CloudRow row)
    {
        if (row.Find(fieldName) is not { } found) return false;
        var wanted = new AttributeField(fieldName, fieldValue, fieldDataType).ToValue();
        var order = (found.Number, wanted.Number) is ({ } left, { } right) ? left.CompareTo(right) : string.CompareOrdinal($"{found}", $"{wanted}");
        return condition switch
        {
            conditionExpression.NotEquals => order != 0,
            conditionExpression.GreaterThen => order > 0,
            conditionExpression.GreaterThenOrEquals => order >= 0,
            conditionExpression.LessThen => order < 0,
            conditionExpression.LessThenOrEquals => order <= 0,
            _ => order == 0,
        };
    }
}
