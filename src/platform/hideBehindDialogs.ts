/** Phones hide the content behind a dialog from screen readers by themselves. */
export function hideBehindDialogs() {}
