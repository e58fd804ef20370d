/*
 * Checks the pure rules for messages without rendering anything: which language a subject is shown
 * in, how a long subject is cut, and when a draft counts as changed.
 */
import { expect, test } from 'vitest';
import { type BankMessage, getTitleByLanguage, isMessageChanged, subjectToSend } from './messageRules';

/**
 * Only the three subjects matter to these tests. Each case fills them with their own language
 * code, so the expected value names the one that was chosen.
 */
const withSubjects = (et: string, en: string, ru: string): BankMessage => ({
  messageId: '1',
  messageTime: '',
  messageState: 'READ',
  messageType: 'BANK',
  messageKind: '',
  messageSubject: et,
  messageSubjectEn: en,
  messageSubjectRu: ru,
  messageText: '',
  messageTextEn: '',
  messageTextRu: '',
});

test.each([
  ['ru', withSubjects('et', 'en', 'ru'), 'ru'],
  ['ru', withSubjects('et', 'en', ''), 'et'],
  ['ru', withSubjects('', 'en', ''), 'en'],
  ['en', withSubjects('', '', 'ru'), 'ru'],
  ['et', withSubjects('', '', ''), ''],
] as const)('a subject in %s falls back in order (%#)', (language, message, shown) => {
  expect(getTitleByLanguage(message, language)).toBe(shown);
});

// The limit is 67 characters plus three dots. The emoji takes two units, so 66 letters and an
// emoji make 68. Cutting at 67 would split it, so the half is dropped too.
test.each([
  ['x'.repeat(67), 'x'.repeat(67)],
  ['x'.repeat(68), `${'x'.repeat(67)}...`],
  [`${'x'.repeat(66)}😀`, `${'x'.repeat(66)}...`],
  ['  x', '  x'],
])('the subject that is sent (%#)', (typed, sent) => expect(subjectToSend(typed)).toBe(sent));

test.each([
  { subject: 'Answer: Prices', body: '', replied: 'Prices', isChanged: false },
  { subject: 'Answer: Prices ', body: '', replied: 'Prices ', isChanged: false },
  { subject: 'Answer: Prices', body: ' ', replied: 'Prices', isChanged: true },
  { subject: 'Answer: Fees', body: '', replied: 'Prices', isChanged: true },
  { subject: 'Answer:', body: '', replied: '', isChanged: false },
])('the draft "$subject", "$body" has changed: $isChanged', ({ replied, isChanged, ...draft }) => {
  expect(isMessageChanged(draft, 'Answer:', replied)).toBe(isChanged);
});
