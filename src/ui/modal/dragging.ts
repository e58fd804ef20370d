/** In points. */
const FARTHEST = 250;

/** Whether a drag closes the modal: past the limit or a third of its height, in either direction. */
export const isDraggedAway = (distance: number, height: number, limit = FARTHEST) =>
  Math.abs(distance) > Math.min(limit, height / 3);
