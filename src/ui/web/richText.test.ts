/*
 * Feeds short marked-up strings to `readRichText` and compares the complete list of runs, so a
 * case fails on wrong text, on a wrong style and on a needless split between two runs alike. Small
 * builders write the expected runs, and one table pairs them with their sources.
 */
import { expect, test } from 'vitest';
import { readRichText } from './richText';

const link = (text: string, target: string) => ({ text, target, isBold: false });
/**
 * `toEqual` treats an undefined `target` like a missing one, so this says no more than that the
 * run leads nowhere.
 */
const plain = (text: string) => ({ text, target: undefined, isBold: false });
const bold = (text: string) => ({ text, target: undefined, isBold: true });

// In "bold across a line", the first break comes before `<b>` and joins the plain "a", while the
// second falls inside and joins the bold "b".
test.for([
  ['a plain text', 'Tere! 5 < 7 &amp; 9 > 7 &#8364;&#x21;', [plain('Tere! 5 < 7 & 9 > 7 €!')]],
  ['bold words', 'IBAN: <b>EE38</b>.', [plain('IBAN: '), bold('EE38'), plain('.')]],
  ['bold across a line', 'a<br/><b>b<br>c</b>', [plain('a\n'), bold('b\nc')]],
  ['a list', 'Do:<ul><li>this;</li><li>that.</li></ul>', [plain('Do:\n• this;\n• that.')]],
  ['quotes', `<a href="a b">x</a><a href='c' class="z">y</a>`, [link('x', 'a b'), link('y', 'c')]],
  ['a bare URL', '<A HREF=tel:123 rel=x>call us</A>', [link('call us', 'tel:123')]],
  ['an entity in a URL', '<a href="a?b=1&amp;c=2">x</a>', [link('x', 'a?b=1&c=2')]],
  [
    'a bold word in a link',
    '<a href="a">see <b>here</b></a>',
    [link('see ', 'a'), { ...link('here', 'a'), isBold: true }],
  ],
  ['pictures and spans', 'a<img src="x">b<span>c</span>d<span>e</span>f', [plain('abdf')]],
  [
    'unknown mark-up',
    '<script>x</script><i>y</i><p id="z">w</p>',
    [plain('<script>x</script>y<p id="z">w</p>')],
  ],
  [
    'addresses in angle brackets',
    'Mari <mari@example.ee>, <info@bank.example>, <b@c.ee>',
    [plain('Mari <mari@example.ee>, <info@bank.example>, <b@c.ee>')],
  ],
  ['any standard entity', '&permil; &Ccaron; &copy=2 &nothing;', [plain('‰ Č &copy=2 &nothing;')]],
  [
    'escaped mark-up',
    'From &lt;a href="http://evil.example"&gt;me&lt;/a&gt;',
    [plain('From <a href="http://evil.example">me</a>')],
  ],
  ['a link without a URL', '<a>x</a>', [plain('x')]],
  ['nothing', '', []],
] as const)('parses %s', ([, source, runs]) => {
  expect(readRichText(source)).toEqual(runs);
});
