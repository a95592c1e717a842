/** The address that the app came from; on a phone there is none. */
export const ownOrigin = '';
