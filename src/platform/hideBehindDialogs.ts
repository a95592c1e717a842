/** The phone itself hides what lies behind a dialog from its screen reader. */
export function hideBehindDialogs() {}
