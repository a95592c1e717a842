/** A web page keeps its pictures only in memory. */
export function deletePictures() {}
