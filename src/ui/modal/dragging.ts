/** Whether a window lets go: dragged, in either direction, further than the limit or a third of its height. */
export const isDraggedAway = (distance: number, height: number, limit: number) =>
  Math.abs(distance) > Math.min(limit, height / 3);
