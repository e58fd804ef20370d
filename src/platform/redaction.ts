// Redacts secrets and personal data from error reports and analytics events.
const secretTexts: [RegExp, string][] = [
  [/\beyJ[\w-]+\.[\w-]+(?:\.[\w-]*)?/g, '[token]'],
  [/\bBearer\s+[^\s"',;]+/gi, 'Bearer [token]'],
  [/((?:token|verifier|password)["']?\s*[=:]\s*["']?)[^\s"'&,;}]+/gi, '$1[token]'],
  [/\b[A-Z]{2}\d{2}(?: ?[A-Z0-9]{4}){2,7}(?: ?[A-Z0-9]{1,3})?\b/g, '[account]'],
  [/\b\d{4}(?:[ -]?\d{4}){3}\b/g, '[card]'],
  [/\b\d{6}-?\d{5}\b/g, '[personal code]'],
];
const secretNames = /token|authorization|verifier|password/i;

export const redactText = (text: string) =>
  secretTexts.reduce((result, [pattern, replacement]) => result.replace(pattern, replacement), text);

/** A deep copy with every string redacted. */
export const redact = <Value>(value: Value): Value =>
  JSON.parse(JSON.stringify(value), (name, member) => {
    if (typeof member !== 'string') return member;
    return secretNames.test(name) ? '[token]' : redactText(member);
  });
