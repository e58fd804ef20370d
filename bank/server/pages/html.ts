// HTML pages: escaping, the shared style, and messages to the application.
import type { Language } from '../language.ts';

/**
 * Builds HTML from template literals and wraps it in complete responses. Values put into an `html`
 * template pass through `toText`, which escapes them with this table unless they are already
 * `Html`, so fragments can be nested without being escaped twice. `sitePage` adds the site's name
 * and frame, and `htmlDocument` adds the style and headers and returns the `Response`. The script
 * helpers at the end carry a message as JSON in a data attribute, which the script reads back when
 * it posts.
 */
const characters: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/** Markup that needs no escaping. */
export class Html {
  readonly text: string;

  /**
   * Takes the text as it is, without escaping. Whoever calls this directly, rather than through
   * `html`, answers for every character in it.
   */
  constructor(text: string) {
    this.text = text;
  }
}

/**
 * Undefined and null are not parts: a template that may have nothing to show passes an empty
 * string instead.
 */
type Part = Html | string | number | Part[];

/**
 * Works through nested lists by calling itself. The list `['a<b', new Html('<br>')]` becomes
 * `a&lt;b<br>`: the string is escaped, the markup is kept.
 */
const toText = (part: Part): string => {
  // Joined with nothing between the items, since `String` on a list would put commas into the
  // page.
  if (Array.isArray(part)) return part.map(toText).join('');
  // One pass over the text, so the `&` of a fresh `&lt;` is not escaped again. The apostrophe is
  // left alone, which means that attributes with interpolated values must stand in double quotes.
  return part instanceof Html
    ? part.text
    : String(part).replaceAll(/[&<>"]/g, (found) => characters[found] ?? '');
};

/** Interpolated values are escaped, unless they are `Html` themselves. */
export const html = (texts: TemplateStringsArray, ...parts: Part[]) =>
  new Html(texts.map((text, index) => text + toText(parts[index] ?? '')).join(''));

/**
 * Goes into the page as `Html`, because a style element does not decode entities and an escaped
 * quote would break the font names. The dark scheme only redefines the variables, so new rules
 * should take their colours from these.
 */
const baseStyle = `
@font-face { font-family: "Nunito Sans"; src: url(/page-fonts/regular.ttf); font-display: swap }
@font-face { font-family: "Nunito Sans"; font-weight: 700; src: url(/page-fonts/bold.ttf); font-display: swap }
  :root { color-scheme: light dark; --ground: #f4f2f0; --paper: #fff; --ink: #0e0f0c; --soft: #666; --blue: #004bc5; --on-blue: #fff; --line: #e4dad4; --error: #b01e52 }
  @media (prefers-color-scheme: dark) { :root { --ground: #0f0e0e; --paper: #1c1a19; --ink: #fff; --soft: #b3aeab; --blue: #66d3ff; --on-blue: #0e0f0c; --line: #393432; --error: #f59ab9 } }
  * { box-sizing: border-box }
  body { margin: 0; background: var(--ground); color: var(--ink); font: 16px/1.5 "Nunito Sans", system-ui, sans-serif }
  main { max-width: 620px; margin: 0 auto; padding: 32px 20px 64px }
  header { color: var(--blue); font-weight: 700; margin-bottom: 24px }
  h1 { font-size: 26px; line-height: 1.25; margin: 0 0 16px }
  h2 { font-size: 18px; margin: 32px 0 8px }
  p { margin: 0 0 12px } small, .soft { color: var(--soft) }
  a { color: var(--blue) } [role=alert] { color: var(--error); font-weight: 700 }
  section { background: var(--paper); border-radius: 16px; padding: 16px 20px; margin: 0 0 16px }
  section h2 { margin-top: 0 }
  .control-code { font-size: min(72px, 23.8vw); font-weight: 400; line-height: 1.2; letter-spacing: 0.6px }
  dl { margin: 0 } dt { color: var(--soft); font-size: 14px } dd { margin: 0 0 12px } dd:last-child { margin: 0 }
  button { font: inherit; font-weight: 700; min-height: 48px; padding: 10px 20px; border: 0; border-radius: 24px; background: var(--blue); color: var(--on-blue); cursor: pointer }
  button:focus-visible, a:focus-visible, select:focus-visible { outline: 3px solid #f29f3b; outline-offset: 2px }
  form { margin: 0 0 8px } form.wide button { width: 100% }
  button.small { min-height: 36px; padding: 4px 16px; font-weight: 400; font-size: 15px }
  select, input { font: inherit; min-height: 36px; max-width: 100%; padding: 0 8px; border: 1px solid var(--soft); border-radius: 8px; background: var(--paper); color: inherit }
form label { display: block; margin: 0 0 12px }
  table { width: 100%; border-collapse: collapse } td, th { text-align: left; padding: 8px 8px 8px 0; border-top: 1px solid var(--line); vertical-align: top }
  @media (max-width: 350px) { main, section { padding-inline: 12px } }
`;

/**
 * Within this module the name hides the browser's global `Document` type.
 */
type Document = { language: Language; title: string; body: Html; style?: string; status?: number };

export const htmlDocument = ({ language, title, body, style = '', status = 200 }: Document) => {
  const document = html`<!doctype html>
<html lang="${language}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<link rel="icon" href="data:,">
<title>${title}</title>
<style>${new Html(baseStyle + style)}</style>
</head>
<body>${body}</body>
</html>`;
  // Pages can hold one-time keys, and an address can hold a handover token. So no copy is stored,
  // and the address is not passed on as a referrer.
  const headers = {
    'content-type': 'text/html; charset=utf-8',
    'cache-control': 'no-store',
    'referrer-policy': 'no-referrer',
  };
  return new Response(document.text, { status, headers });
};

/** A page under a site's name: `sitePage('Pensaro')` renders a partner's pages. */
export const sitePage =
  (site: string) =>
  (language: Language, title: string, content: Html, status = 200) =>
    htmlDocument({
      language,
      title: `${title} – ${site}`,
      body: html`<main><header>${site}</header>${content}</main>`,
      status,
    });

export const page = sitePage('Ruvo Pank');

// The web-view protocol: a JSON text, through the phone's bridge or, in the browser, to the parent frame.
const post = (text: string) =>
  `window.ReactNativeWebView ? window.ReactNativeWebView.postMessage(${text}) : parent.postMessage(${text}, '*')`;

/** Posts a message to the application as the page loads. */
export const postMessage = (message: object) =>
  html`<script data-report="${JSON.stringify(message)}">${new Html(post('document.currentScript.dataset.report'))}</script>`;

/** Posts a message to the application when pressed. */
export const messageButton = (label: string, message: object) =>
  html`<button type="button" data-report="${JSON.stringify(message)}" onclick="${post('this.dataset.report')}">${label}</button>`;
