// The page that `npm start` announces: the application in a phone's frame, beside the people and their events.
import { type PhoneAnswer, PhoneAnswers } from '../../identity/phones.ts';
import { refusals } from '../../people/refusals.ts';
import type { Person } from '../../people/types.ts';
import type { DemoEvent } from '../feature.ts';
import type { World } from '../world.ts';
import { Html, html, htmlDocument } from './html.ts';

/**
 * Each text must continue a sentence whose subject is the phone, without a full stop: the options
 * follow "Asked to confirm or sign, the phone", and the script builds "Their phone refuses." from
 * the selected option. The `Record` type makes a new `PhoneAnswer` without a text a type error.
 */
const phoneAnswers: Record<PhoneAnswer, string> = {
  confirm: 'confirms',
  refuse: 'refuses',
  wrongCode: 'picks the wrong control code',
  noAnswer: 'times out',
  silence: 'keeps waiting',
  unusableDocument: 'has no valid Smart-ID',
  hashMismatch: 'gives a wrong signature',
  notDelivered: 'is out of reach',
  absent: 'is switched off',
  simError: 'has a faulty SIM card',
  unexpected: 'fails unexpectedly',
};

/** The room for messages is always there: else one that comes would push the phone below it out of view. */
const style = `
main { display: grid; grid-template-columns: auto minmax(0, 1fr); gap: 48px; align-items: start; max-width: 1160px; padding: 24px 32px }
.phone { position: sticky; top: 24px; padding: 10px; border-radius: 42px; background: #1b1a19; box-shadow: 0 0 0 1px #5c5754, 0 18px 48px #0003 }
.phone iframe { display: block; width: 375px; height: clamp(560px, 100vh - 68px, 812px); border: 0; border-radius: 32px; background: var(--ground) }
header { margin: 8px 0 4px }
details { background: var(--paper); border-radius: 16px; margin: 0 0 10px; padding: 0 20px }
summary { cursor: pointer; padding: 14px 0 } summary small { display: block; margin-left: 17px }
details > :last-child { padding-bottom: 16px }
.row { display: flex; flex-wrap: wrap; gap: 8px; align-items: center; margin: 0 0 12px }
button.small { background: none; color: var(--blue); box-shadow: inset 0 0 0 1px var(--line); text-align: left }
button.small:hover { background: var(--ground) }
button.code { font-weight: 700; font-variant-numeric: tabular-nums; background: var(--ground); color: var(--ink) }
button.code small { font-weight: 400 }
output { position: sticky; bottom: 24px; display: block; min-height: 48px; padding: 12px 20px; border-radius: 16px; background: var(--ink); color: var(--ground) }
output:empty { background: none; pointer-events: none } output.failed { background: #b3261e; color: #fff }
@media (max-width: 860px) { main { grid-template-columns: minmax(0, 1fr); gap: 24px; padding: 16px } .phone { position: static; order: 1; justify-self: center; max-width: 100% } .phone iframe { max-width: 100% } }
`;

/**
 * Runs in the browser as plain text, so types don't cover it. One click listener serves all
 * buttons and picks the action by data attribute: `data-name` signs in, `data-code` copies,
 * `data-event` posts. A button with two of these would do both. `report` shows the outcome; a
 * success fades after 8 seconds, a failure stays until the next action replaces it. In `signIn`
 * the order matters: the frame is emptied and its load awaited before storage is cleared, so that
 * the running application can't write its old state back, and the new state is stored before the
 * application loads again.
 */
const script = `
const output = document.querySelector('output');
let fading;
const report = async (action) => {
  try {
    const message = await action();
    fading?.cancel();
    output.textContent = message;
    output.className = '';
    // It covers a part of the page.
    fading = output.animate({ opacity: [1, 1, 0], offset: [0, 0.95] }, 8000);
    fading.onfinish = () => { output.textContent = ''; };
  } catch (error) {
    fading?.cancel();
    output.textContent = error instanceof TypeError ? 'The bank does not respond. Is it still running?' : error.message;
    output.className = 'failed';
  }
};
const post = async (path, body) => {
  const response = await fetch(path, { method: 'POST', body: JSON.stringify(body) });
  const result = await response.json();
  if (!response.ok) throw new Error(result.error);
  return result;
};
const copy = async (text) => {
  if (!navigator.clipboard) throw new Error('This browser does not allow copying here. Type ' + text + '.');
  await navigator.clipboard.writeText(text);
  return 'Copied ' + text + '. Paste it into the phone.';
};
const phone = document.querySelector('iframe');
// The application takes nobody in from outside. So the person gets a phone on which they have signed in before, and its
// button is pressed as they would.
const signIn = async (personalCode, name) => {
  // In a narrow window it stands below the people.
  phone.parentElement.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
  phone.src = 'about:blank';
  await new Promise((resolve) => phone.addEventListener('load', resolve, { once: true }));
  const isOfVisitor = (key) => ['store:lang', 'store:THEME', 'store:AUTOMATIC_THEME_SELECTED'].includes(key);
  for (const key of Object.keys(localStorage)) if (!isOfVisitor(key)) localStorage.removeItem(key);
  sessionStorage.clear();
  localStorage.setItem('store:configuration-key', JSON.stringify({
    tourHasShown: true,
    extendedLoginIsOffered: true,
    biometricsLoginOfferedCount: 2,
    addToWalletAdvertisementOfferedCount: 1,
    lastPerson: { name, personalCode, authenticationMethod: 'sid' },
  }));
  phone.src = '/';
  const find = (id) => phone.contentDocument?.querySelector('[data-testid="' + id + '"]');
  const pause = () => new Promise((resolve) => setTimeout(resolve, 300));
  while (!find('log-in-btn')) await pause();
  // To the browser, a press by a script is one by keys, and it would frame what has the focus.
  const unframed = phone.contentDocument.createElement('style');
  unframed.textContent = ':focus-visible { outline: none }';
  phone.contentDocument.head.append(unframed);
  phone.contentWindow.addEventListener('keydown', () => unframed.remove(), { once: true, capture: true });
  // Until it is taken, and the control code shows: a press that comes at once may count as meant for something else.
  while (find('log-in-btn') && !find('pin-screen')) {
    find('log-in-btn').click();
    await pause();
  }
  const [answer] = document.querySelector('select[data-person="' + personalCode + '"]').selectedOptions;
  return name + ' is signing in. Their phone ' + (answer.value === 'confirm' ? 'confirms by itself.' : answer.text + '.');
};
document.addEventListener('click', ({ target }) => {
  const { code, event, person, name } = target.closest('button')?.dataset ?? {};
  if (name) report(() => signIn(person, name));
  if (code) report(() => copy(code));
  if (event) report(async () => {
    const { message, devices } = await post('/demo/events/' + event, { personalCode: person });
    return devices > 0 ? message : message + ' Sign in as this person to see it.';
  });
});
document.addEventListener('change', ({ target }) => report(async () => {
  await post('/demo/phone', { personalCode: target.dataset.person, answer: target.value });
  return 'From now on, the phone of ' + target.dataset.name + ' ' + target.selectedOptions[0].text + '.';
}));
`;

/** The page follows the browser's colour scheme. So the phone in it does too, until the visitor chooses a theme there. */
const followColourScheme = `localStorage['store:AUTOMATIC_THEME_SELECTED'] ??= 'true'`;

/**
 * The script copies `data-code`, not the visible text, so the label never reaches the clipboard.
 */
const copyButton = (label: string, code: string) =>
  html`<button class="small code" data-code="${code}" title="Copy"><small>${label}</small> ${code}</button>`;

/**
 * Asks for just two fields, so that the entries of `refusals` can be passed as well as people. The
 * prefix is left out of both the shown and the copied number: '+3725551234' becomes '5551234'. A
 * number with another prefix stays whole.
 */
const codes = ({ personalCode, phoneNumber }: Pick<Person, 'personalCode' | 'phoneNumber'>) =>
  html`<div class="row">${copyButton('Copy personal code', personalCode)}${copyButton('Copy phone', phoneNumber.replace('+372', ''))}</div>`;

/** These do nothing until the person has turned on biometrics, or asked for a code. */
const lastEvents = ['sign-in', 'payment', 'alias-code'];

/**
 * The personal code ties the controls of a card together: the event buttons and the select send it
 * to the server, and `signIn` finds this card's select by it to tell how the phone will answer.
 */
const personCard = (world: World, person: Person, events: Map<string, DemoEvent>) => {
  const { personalCode, firstName, lastName, about } = person;
  // An event without `isFor` is offered to everybody; `??` keeps a `false` from it as a refusal.
  // `indexOf` gives -1 for an event that isn't in `lastEvents`, which puts it before those that
  // are: 'payment', 'other', 'sign-in' have 1, -1, 0 and come out as 'other', 'sign-in',
  // 'payment'. Events with equal numbers keep the order of the map, and the spread leaves the map
  // itself untouched.
  const buttons = [...events]
    .filter(([, { isFor }]) => isFor?.(person, world) ?? true)
    .sort(([a], [b]) => lastEvents.indexOf(a) - lastEvents.indexOf(b))
    .map(
      ([name, { label }]) =>
        html`<button class="small" data-event="${name}" data-person="${personalCode}">${label}</button>`,
    );
  // Read at every rendering, so a reloaded page shows the answer that is in force, not a default.
  const current = world.phones.answerOf(personalCode);
  // The page can press a button for the visitor only in an application of its own origin.
  const canSignIn = world.applicationOrigin === '';
  // The value is the key that is posted to `/demo/phone`, and the script compares it with
  // 'confirm'. The text is only for reading and can be reworded freely.
  const options = PhoneAnswers.map(
    (answer) =>
      html`<option value="${answer}" ${answer === current ? 'selected' : ''}>${phoneAnswers[answer]}</option>`,
  );
  // Details elements with the same `name` form a group in which the browser keeps at most one
  // open, so only the first person's card starts open. `data-name` is the full name on the sign-in
  // button, because `signIn` stores it as the last person's name, but the first name on the
  // select, where it only goes into a message.
  return html`<details name="person" ${person === world.people[0] ? 'open' : ''}>
<summary><b>${firstName} ${lastName}</b><small>${firstName} ${about}.</small></summary>
${canSignIn ? html`<div class="row"><button data-person="${personalCode}" data-name="${firstName} ${lastName}">Sign in as ${firstName}</button></div>` : ''}
${codes(person)}
<p class="soft">Make something happen. ${firstName}…</p>
<div class="row">${buttons}</div>
<div><label><span class="soft">Asked to confirm or sign, the phone</span> <select data-person="${personalCode}" data-name="${firstName}">${options}</select></label></div>
</details>`;
};

/**
 * The place of the two scripts matters. The first stands before the frame, so the theme setting is
 * stored before the application in it starts; `??=` leaves an earlier choice alone. The second
 * comes last, because it looks up the `output` and the `iframe` as soon as it runs. Both are
 * wrapped in `Html` to go in as markup, not as text. With an empty `applicationOrigin` the frame's
 * address is just "/", on the page's own origin. Without notes their heading is left out too.
 */
export const demoPage = (world: World, events: Map<string, DemoEvent>, notes: string[]) =>
  htmlDocument({
    language: 'en',
    title: 'Demonstration – Ruvo Pank',
    style,
    body: html`<script>${new Html(followColourScheme)}</script>
<main>
<div class="phone"><iframe src="${world.applicationOrigin}/" title="The application"></iframe></div>
<div>
<header>Ruvo Pank</header>
<h1>Try the phone bank</h1>
<p>Sign in as one of the people below, or as they would: with their personal code and Smart-\u2060ID, or also their phone number and Mobile-ID. Their phone confirms by itself. All of it is made up, and starts afresh with the bank. <a href="${world.applicationOrigin}/" target="_blank">Open the application alone</a></p>
<h2>People</h2>
${world.people.map((person) => personCard(world, person, events))}
<details name="person"><summary><b>People whose sign-in fails</b><small>Each in another way.</small></summary>
${refusals.map((refusal) => html`<p class="soft">Somebody who ${refusal.about}</p>${codes(refusal)}`)}
<p class="soft">Somebody whom the bank doesn't know</p><div>${copyButton('Copy personal code', '39001010044')}</div>
</details>
${notes.length > 0 ? html`<h2>Good to know</h2><section>${notes.map((note) => html`<p>${note}</p>`)}</section>` : ''}
<output aria-live="polite"></output>
</div>
</main>
<script>${new Html(script)}</script>`,
  });
