/** A web page keeps photos only in memory, and can't clear the browser's cache. */
export function deletePictures() {}
