/*
 * Holds the messages that the deposit code shows when it can't carry out a request, each in
 * Estonian, English and Russian. Callers wrap an entry in a `LocalizedError` and throw it.
 */
import type { LocalizedText } from '../../server/language.ts';

/**
 * `satisfies` checks that each entry has its translations while keeping the key names, so a
 * misspelt refusal fails to compile.
 */
export const refusals = {
  notPossible: {
    et: 'Selle hoiusega ei saa seda praegu teha.',
    en: 'This cannot be done with this deposit now.',
    ru: 'С этим вкладом сейчас нельзя этого сделать.',
  },
  notOffered: {
    et: 'Seda hoiust ei saa see klient avada.',
    en: 'This customer cannot open this kind of deposit.',
    ru: 'Этот клиент не может открыть такой вклад.',
  },
  awaitsOther: {
    et: 'Oled lepingu allkirjastanud. See ootab teise allkirjastaja kinnitust.',
    en: 'You have signed the agreement. It waits for the second signatory.',
    ru: 'Вы подписали договор. Он ожидает подтверждения второго подписанта.',
  },
  reasonMissing: {
    et: 'Vali lõpetamise põhjus.',
    en: 'Choose a reason for the termination.',
    ru: 'Выберите причину расторжения.',
  },
  startingCapital: {
    et: 'Stardikapitali ei saa enne hoiuse lõppu välja võtta.',
    en: 'The starting capital cannot be withdrawn before the deposit ends.',
    ru: 'Стартовый капитал нельзя снять до окончания вклада.',
  },
} satisfies Record<string, LocalizedText>;
