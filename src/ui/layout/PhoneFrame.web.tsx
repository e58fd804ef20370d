/*
 * Shows the application as a centred phone in wide browser windows, by styling the page itself.
 * The transform on the body makes it the containing block of fixed elements, so they stay in the
 * frame. A modal `dialog` escapes that, so it gets its own width and bottom margin: for a frame
 * 800 high in a window of 900 that is 50, level with the frame's lower edge. Rounded corners
 * appear only with at least 20 free above and below.
 */
import { type ReactNode, useEffect } from 'react';
import { listenForKeyPresses } from '@/ui/accessibility/keyPresses';
import { APPLICATION_ID } from '@/ui/modal/layers';
import { FRAMED_PHONE, WIDEST_PHONE } from '@/ui/theme/display';
import { useTheme } from '@/ui/theme/theme';

// The frame is the page's body, so that overlays stay inside it too.
const frame = `
html { height: 100%; overflow: hidden; }
@media (min-width: ${WIDEST_PHONE + 1}px) {
  html { display: grid; place-items: center; background: var(--sides); }
  html > body { position: relative; width: ${FRAMED_PHONE.width}px; height: min(${FRAMED_PHONE.height}px, 100vh);
    overflow: hidden; transform: translateZ(0); }
  dialog { max-width: ${FRAMED_PHONE.width}px !important;
    margin-bottom: max(0px, calc((100vh - ${FRAMED_PHONE.height}px) / 2)) !important; }
}
@media (min-width: ${WIDEST_PHONE + 1}px) and (min-height: ${FRAMED_PHONE.height + 40}px) {
  html > body { border-radius: 32px; box-shadow: 0 16px 64px rgb(14 15 12 / 30%); }
}
`;

// Forced colours drop every fill: a choice keeps its shape, and what is chosen gets a frame.
const forcedColors = `
@media (forced-colors: active) {
  [role="switch"], [data-testid="checkbox"] { forced-color-adjust: none; }
  [role="switch"] { outline: 1px solid CanvasText; }
  [aria-checked="true"], [aria-selected="true"], [aria-current="true"] {
    outline: 2px solid Highlight; outline-offset: -2px; }
}
`;

/**
 * The zero minimums let the column shrink below its content's size, so that the content can scroll
 * inside.
 */
const fillsFrame = { display: 'flex', flexDirection: 'column', flex: 1, minWidth: 0, minHeight: 0 } as const;

export const PhoneFrame = ({ children }: { children: ReactNode }) => {
  const { backgroundChamp600 } = useTheme().colorThemeTokens;
  // Kept apart from the other rules, because React inserts a style with an `href` once and
  // wouldn't update it when the theme changes.
  const sides = `html { --sides: ${backgroundChamp600}; }`;
  useEffect(listenForKeyPresses, []);
  return (
    <div id={APPLICATION_ID} style={fillsFrame}>
      <style href="phone-frame" precedence="default">
        {frame + forcedColors}
      </style>
      <style>{sides}</style>
      {children}
    </div>
  );
};
