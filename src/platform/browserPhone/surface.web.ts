// The browser phone's system UI, outside the application: system sheets, notifications, home screen.
const styles = `
.phone-surface { box-sizing: border-box; margin: auto; width: 100%; max-width: 480px; color: #1c1b1f;
  font: 16px/1.4 system-ui, sans-serif; }
.phone-surface *, .phone-sheet * { box-sizing: border-box; }
.phone-surface button, .phone-sheet button { min-height: 48px; border: 0; border-radius: 24px; padding: 0 16px;
  background: none; color: #0b57d0; font: 600 16px system-ui, sans-serif; cursor: pointer; }
.phone-surface button:focus-visible, .phone-sheet button:focus-visible { outline: 3px solid #0b57d0; outline-offset: 2px; }
.phone-sheet { box-sizing: border-box; margin: auto auto 0; width: 100%; max-width: 480px; border: 0; padding: 24px;
  border-radius: 28px 28px 0 0; background: #f7f7fa; color: #1c1b1f; font: 16px/1.4 system-ui, sans-serif; }
.phone-sheet::backdrop { background: rgb(0 0 0 / 50%); }
.phone-sheet h2 { margin: 0 0 8px; font-size: 20px; }
.phone-sheet p { margin: 0 0 16px; overflow-wrap: anywhere; white-space: pre-line; }
.phone-sheet label { display: flex; justify-content: space-between; align-items: center; min-height: 48px; }
.phone-sheet input { width: 24px; height: 24px; }
.phone-sheet .phone-buttons { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 4px; }
.phone-sheet .phone-chief { background: #0b57d0; color: #fff; }
@media (prefers-color-scheme: dark) {
  .phone-sheet { background: #2b2930; color: #e6e1e5; }
  .phone-sheet button { color: #a8c7fa; }
  .phone-sheet button:focus-visible { outline-color: #a8c7fa; }
  .phone-sheet .phone-chief { background: #a8c7fa; color: #062e6f; }
}
.phone-notifications { position: fixed; inset: 0 0 auto; z-index: 2147483647; padding: 8px; pointer-events: none; }
.phone-notification { display: flex; align-items: center; margin-bottom: 8px; border-radius: 20px; background: #fff;
  box-shadow: 0 2px 12px rgb(0 0 0 / 30%); pointer-events: auto; }
.phone-surface .phone-notification button:first-child { flex: 1; padding: 12px 16px; color: inherit; text-align: left;
  font-weight: 400; }
.phone-notification b, .phone-notification span { display: block; overflow-wrap: anywhere; }
.phone-home { position: fixed; inset: 0; z-index: 2147483646; max-width: none; padding: 30vh 16px 0; text-align: center;
  background: linear-gradient(#20304f, #5a4a78); color: #fff; }
.phone-home time { display: block; margin-bottom: 15vh; font-size: 64px; font-weight: 300; }
.phone-surface.phone-home button { color: #fff; }
.phone-home button::before { content: ''; display: block; width: 64px; height: 64px; margin: 0 auto 8px;
  border-radius: 18px; background: #fff radial-gradient(circle at 50% 50%, #0b57d0 38%, transparent 40%); }
`;

const addStyles = () => {
  // The id marks the styles as present, so they are added with the first surface or sheet and not
  // repeated.
  if (document.getElementById('phone-styles')) return;
  document.head.append(create('style', { id: 'phone-styles', textContent: styles }));
};

/**
 * Builds an element from DOM properties, not attributes, hence names such as `className` and
 * `onclick`. The return type follows the tag: create('input') gives an HTMLInputElement, whose
 * `checked` needs no cast.
 */
export const create = <Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  properties: Partial<HTMLElementTagNameMap[Tag]> = {},
  ...children: (Node | string)[]
) => {
  const element = document.createElement(tag);
  // Properties come before children, because a `textContent` assigned afterwards would replace the
  // children.
  Object.assign(element, properties);
  // Strings become text nodes, so markup in a title or a message is displayed as plain characters.
  element.append(...children);
  return element;
};

/** An overlay that stays until it is removed. */
export const createSurface = (className: string, label: string) => {
  addStyles();
  const surface = create('section', { className: `phone-surface ${className}`, ariaLabel: label });
  document.body.append(surface);
  // The caller owns the element and takes it away with its remove method.
  return surface;
};

/** A modal sheet. */
export const openSheet = (title: string, ...content: (Node | string)[]) => {
  addStyles();
  // The content follows the heading in the order given, and any buttons among it must close the
  // sheet themselves.
  const sheet = create(
    'dialog',
    { className: 'phone-sheet', ariaLabel: title },
    create('h2', {}, title),
    ...content,
  );
  // The phone's back button belongs to the sheet while it is open.
  sheet.addEventListener('keydown', (event) => event.stopPropagation());
  // The event follows both a call of close() and the Escape key, so removal here covers either way
  // out and closed sheets don't pile up in the page.
  sheet.addEventListener('close', () => sheet.remove());
  // Must precede showModal, which throws for a dialog that isn't in the document.
  document.body.append(sheet);
  // A modal dialog is drawn in the browser's top layer, above even the notifications with their
  // huge z-index, and the rest of the page can't be used until it closes.
  sheet.showModal();
  return sheet;
};

type Question = { title: string; message: string; confirm: string; cancel: string };

/** Whether the user confirmed; closing the sheet any other way is a no. */
export const ask = ({ title, message, confirm, cancel }: Question) =>
  new Promise<boolean>((resolve) => {
    // Returns a click handler, so answer(false) below decides nothing while the sheet is being
    // built. The order inside matters: closing leads to resolve(false), and a promise keeps its
    // first result. On confirmation resolve(true) therefore has to come before close().
    const answer = (confirmed: boolean) => () => {
      resolve(confirmed);
      sheet.close();
    };
    const sheet = openSheet(
      title,
      create('p', {}, message),
      create(
        'div',
        { className: 'phone-buttons' },
        create('button', { onclick: answer(false) }, cancel),
        create('button', { className: 'phone-chief', onclick: answer(true) }, confirm),
      ),
    );
    // Catches the Escape key, which reaches neither button. After a button click this call has no
    // effect, since the promise is already resolved.
    sheet.addEventListener('close', () => resolve(false));
  });
