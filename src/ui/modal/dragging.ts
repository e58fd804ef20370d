/** Whether a drag closes the modal: past the limit or a third of its height, in either direction. */
export const isDraggedAway = (distance: number, height: number, limit: number) =>
  Math.abs(distance) > Math.min(limit, height / 3);
