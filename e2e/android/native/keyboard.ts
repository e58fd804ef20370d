// The on-screen keyboard, and who makes room for it.
import appConfig from '../../../app.config';
import { INSETS, SCREEN } from './device';
import type { View } from './viewTree';

/** What it covers, together with the bar below it. */
export const COVERED = 324;

/** As Android reports it: the height is without the bar below. */
export const keyboardEvent = (isShown: boolean) => ({
  duration: 0,
  endCoordinates: {
    screenX: 0,
    screenY: SCREEN.height - (isShown ? COVERED : 0),
    width: SCREEN.width,
    height: isShown ? COVERED - INSETS.bottom : 0,
  },
});

/** The activity's window may move a field out of the keyboard's way, or a view around the field, but not both. */
export const checkRoom = (around: View[], isInModal: boolean) => {
  const isPanned = appConfig.android?.softwareKeyboardLayoutMode === 'pan' && !isInModal;
  const paddings = around.map(({ props }) => Number(props.paddingBottom ?? 0));
  const moves = [isPanned ? COVERED : 0, ...paddings].filter((move) => move > COVERED / 2);
  if (moves.length > 0 && moves.join() !== String(COVERED))
    throw new Error(`The keyboard covers ${COVERED} points, and the field moves by ${moves.join(' and ')}`);
};
