/*
 * Holds the wording about authorities in Estonian, English and Russian: names of states and roles,
 * notes, outcomes of signing and reasons for refusal. It contains no logic; other code picks an
 * entry by state, role or key and then a language. The outcomes take their titles from the state
 * names, so a state reads the same in both places, and stateNames has to be defined before them.
 */
import type { AuthorityState, ProfileType } from '../../schema.generated.ts';
import type { LocalizedText } from '../../server/language.ts';

/**
 * A full record, unlike the partial ones below: a state added to the schema without a name here
 * fails the type check.
 */
export const stateNames: Record<AuthorityState, LocalizedText> = {
  AUTHORITY_ACTIVE: { et: 'Kehtiv', en: 'Valid', ru: 'Действует' },
  AUTHORITY_WAIT: { et: 'Ootab jõustumist', en: 'Not yet in force', ru: 'Еще не действует' },
  AUTHORITY_REVOKED: { et: 'Lõpetatud', en: 'Terminated', ru: 'Прекращено' },
  AUTHORITY_NEEDCONFIRM: {
    et: 'Ootab panga kinnitust',
    en: 'Waiting for the bank’s approval',
    ru: 'Ожидает одобрения банка',
  },
  AUTHORITY_NEEDF2FIDENTIFY: {
    et: 'Vajab isikutuvastust kontoris',
    en: 'Identification at a branch needed',
    ru: 'Нужна идентификация в конторе',
  },
};

export const representative = { et: 'Volitatud isik', en: 'Authorised person', ru: 'Уполномоченное лицо' };

/**
 * Covers three profile types only, so a lookup can give undefined and the caller needs something
 * to show in that case.
 */
export const roleNames: Partial<Record<ProfileType, LocalizedText>> = {
  AUTHORITY_TYPE_OWNER: { et: 'Konto omanik', en: 'Account owner', ru: 'Владелец счета' },
  AUTHORITY_TYPE_PARENT: { et: 'Lapsevanem', en: 'Parent', ru: 'Родитель' },
  AUTHORITY_TYPE_BOARDMEMBER: { et: 'Juhatuse liige', en: 'Board member', ru: 'Член правления' },
};

/**
 * These explain why rights cannot be edited at present: the viewer is no administrator, the holder
 * is a minor, or an earlier change is still pending.
 */
export const notes = {
  askAdmin: {
    et: 'Neid õigusi saab muuta ainult lepingu administraator.',
    en: 'Only an administrator of the agreement can change these rights.',
    ru: 'Эти права может изменить только администратор договора.',
  },
  underage: {
    et: 'Alaealise õigusi muudab lapsevanem.',
    en: 'A minor’s rights are changed by a parent.',
    ru: 'Права несовершеннолетнего изменяет родитель.',
  },
  changePending: {
    et: 'Nende õiguste muudatus ootab kinnitust.',
    en: 'A change of these rights is waiting for approval.',
    ru: 'Изменение этих прав ожидает одобрения.',
  },
};

/**
 * Holds just the states in which signing does not bring the rights into force at once. A lookup
 * for an active or revoked authority gives undefined, which callers must handle. The text on
 * approval speaks of the bank reviewing a large limit, so it does not suit an authority that waits
 * for a co-signatory.
 */
export const results: Partial<Record<AuthorityState, { title: LocalizedText; text: LocalizedText }>> = {
  AUTHORITY_WAIT: {
    title: stateNames.AUTHORITY_WAIT,
    text: {
      et: 'Leping on allkirjastatud. Õigused jõustuvad oma esimesel kehtivuspäeval.',
      en: 'The agreement has been signed. The rights take effect on their first day of validity.',
      ru: 'Договор подписан. Права вступят в силу в первый день срока действия.',
    },
  },
  AUTHORITY_NEEDCONFIRM: {
    title: stateNames.AUTHORITY_NEEDCONFIRM,
    text: {
      et: 'Nii suure limiidi vaatab pank üle. Tavaliselt kulub selleks üks tööpäev.',
      en: 'The bank reviews a limit of this size. It usually takes one working day.',
      ru: 'Лимит такого размера рассматривает банк. Обычно это занимает один рабочий день.',
    },
  },
  AUTHORITY_NEEDF2FIDENTIFY: {
    title: stateNames.AUTHORITY_NEEDF2FIDENTIFY,
    text: {
      et: 'Kasutaja ei ole veel meie klient. Õigused jõustuvad, kui ta on käinud isikut tõendava dokumendiga pangakontoris.',
      en: 'The user is not our client yet. The rights take effect once they have visited a branch with an identity document.',
      ru: 'Пользователь еще не наш клиент. Права вступят в силу, когда он придет в контору банка с удостоверением личности.',
    },
  },
};

/**
 * Kept outside the results by state, because an authority that one of two signatories has signed
 * is also in AUTHORITY_NEEDCONFIRM. The state alone cannot tell the two waits apart, so the code
 * that shows the outcome has to choose between this text and the one above.
 */
export const secondSignatory = {
  title: {
    et: 'Ootab teist allkirjastajat',
    en: 'Waiting for the other signatory',
    ru: 'Ожидает второй подписи',
  },
  text: {
    et: 'Leping on sinu poolt allkirjastatud. Õigused jõustuvad, kui ka teine allkirjaõiguslik isik on need pangakontoris kinnitanud.',
    en: 'You have signed the agreement. The rights take effect once the other signatory has approved them at a branch.',
    ru: 'Вы подписали договор. Права вступят в силу, когда их одобрит в конторе банка и второе лицо с правом подписи.',
  },
};

/**
 * The tests recognise refusals by parts of the English wording, such as "cannot change", "in the
 * meantime" and "daily limit". Rewording an English text can therefore break them, even though the
 * behaviour is the same.
 */
export const refusals = {
  notAllowed: {
    et: 'Sa ei saa neid õigusi muuta.',
    en: 'You cannot change these rights.',
    ru: 'Вы не можете изменить эти права.',
  },
  outdated: {
    et: 'Õigusi on vahepeal muudetud. Ava need uuesti.',
    en: 'The rights have been changed in the meantime. Open them again.',
    ru: 'Права были изменены. Откройте их заново.',
  },
  unknownPerson: {
    et: 'Nimi ja isikukood ei ole vastavuses.',
    en: 'The name and the personal identification code do not match.',
    ru: 'Имя и личный код не совпадают.',
  },
  alreadyAdded: {
    et: 'See isik on juba lepingu kasutaja.',
    en: 'This person is already a user of the agreement.',
    ru: 'Это лицо уже является пользователем договора.',
  },
  period: {
    et: 'Kehtivusaeg on vigane.',
    en: 'The period of validity is not valid.',
    ru: 'Неверный срок действия.',
  },
  dailyOverMonthly: {
    et: 'Pank ei luba kuulimiidist suuremat päevalimiiti.',
    en: 'The bank does not accept a daily limit above the monthly limit.',
    ru: 'Банк не допускает дневной лимит выше месячного.',
  },
  companiesOnly: {
    et: 'Koondmaksed ja ühislimiidid on ainult äriklientidele.',
    en: 'Consolidated payments and joint limits are for companies only.',
    ru: 'Сводные платежи и совместные лимиты доступны только предприятиям.',
  },
  agreementOverLimit: {
    et: 'Lepingul peab olema summa või limiit, mis mahub koos sinu teiste lepingute ja maksetega päevalimiiti.',
    en: 'The agreement needs an amount or a limit that is within your daily limit, together with your other agreements and payments.',
    ru: 'В договоре должна быть сумма или лимит, которые вместе с другими Вашими договорами и платежами укладываются в дневной лимит.',
  },
  adminLockedOut: {
    et: 'Administraator peab nägema vähemalt üht kontot.',
    en: 'An administrator must be able to see at least one account.',
    ru: 'Администратор должен видеть хотя бы один счет.',
  },
};
