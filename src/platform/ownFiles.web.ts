/** A page keeps its pictures in memory alone. */
export function deletePictures() {}
