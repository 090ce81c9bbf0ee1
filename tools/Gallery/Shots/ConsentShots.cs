/*
 * Opens each privacy and consent notice by its screen name, with the session otherwise as it
 * starts.
 */
namespace Gridlume.Gallery;

/// <summary>What the player is asked about privacy and tailored ads.</summary>
static class ConsentShots
{
    /// <summary>
    /// The names are passed to Show as plain strings and the compiler cannot check them, so a
    /// screen that is renamed must be renamed here too, odd spelling included.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new Dictionary<string, Action<Session>>
    {
        ["privacy"] = session => session.Show("GDPRPopup"),
        ["tailored-on"] = session => session.Show("PersonalizeOfferOn"),
        ["tailored-off"] = session => session.Show("PersonalizeOfferOff"),
        ["tailored-sure"] = session => session.Show("PersonalizeOfferOffConfiration"),
        ["tailored-first"] = session => session.Show("PersonalizeOfferAccept"),
        ["tailored-terms"] = session => session.Show("PersonalizeOfferTermsAndPolicy"),
        ["tailored-terms-sure"] = session => session.Show("PersonalizeOfferTemsPolicyConfirmation"),
        ["privacy-form-failed"] = session => session.Show("PrivacyOptionsFormError"),
        ["legal"] = session => session.Show("PersonalizeOfferLegal"),
        ["agree"] = session => session.Show("GDPRScreen"),
        ["no-answer"] = session => session.Show("GDPRConnectionError"),
    };
}
