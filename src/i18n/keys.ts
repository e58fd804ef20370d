// The types of translation keys and their placeholders, derived from the Estonian table.
import type { et } from './et';

/** The Russian plural forms for two to four. No other language has them. */
type RussianKey = 'depositDetails.daysSingle' | 'depositDetails.monthSingle' | 'depositDetails.yearUnderFive';

type NamesIn<Group> = Group extends readonly unknown[]
  ? Exclude<keyof Group, keyof (readonly unknown[])>
  : keyof Group;

/** Every text as a pair of its dotted key and itself. */
type Entries<Group, Path extends string = ''> = {
  [Name in NamesIn<Group> & (string | number)]: Group[Name] extends string
    ? [key: `${Path}${Name}`, text: Group[Name]]
    : Entries<Group[Name], `${Path}${Name}.`>;
}[NamesIn<Group> & (string | number)];

type PlaceholdersIn<Text> = Text extends `${string}{{${infer Name}}}${infer Rest}`
  ? Name | PlaceholdersIn<Rest>
  : never;

type Placeholders = { [Entry in Entries<typeof et> as Entry[0]]: PlaceholdersIn<Entry[1]> } & Record<
  RussianKey,
  never
>;

/**
 * The key of a text. A key built from a value needs no cast as long as the value's type is narrow:
 * t(`calendar.months.${month}`).
 */
export type TextKey = keyof Placeholders;

/** The key of a text without placeholders. */
export type PlainTextKey = { [Key in TextKey]: [Placeholders[Key]] extends [never] ? Key : never }[TextKey];

type TextValue = string | number;
export type TextValues = { readonly [name: string]: TextValue | { readonly [member: string]: TextValue } };

type Owner<Placeholder> = Placeholder extends `${infer Name}.${string}` ? Name : Placeholder;
type Members<Name extends string, Placeholder> = Placeholder extends `${Name}.${infer Member}`
  ? Member
  : never;

type NeededValues<Placeholder extends string> = {
  readonly [Name in Owner<Placeholder> & string]: [Members<Name, Placeholder>] extends [never]
    ? TextValue
    : { readonly [Member in Members<Name, Placeholder>]: TextValue };
};

/**
 * Returns the text for a key. Unused values are ignored. `Key` takes any text, so that the compiler's message about
 * an unknown key names it.
 */
export type Translate = <Key extends string>(
  key: Key extends TextKey ? Key : TextKey,
  ...values: [Key] extends [TextKey]
    ? [Placeholders[Key]] extends [never]
      ? [values?: TextValues]
      : [values: NeededValues<Placeholders[Key]> & TextValues]
    : [values?: TextValues]
) => string;
