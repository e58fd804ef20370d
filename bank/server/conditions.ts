// Service status and version information, which the application reads at every start. The demo controls can
// change all of it at run time.
import appConfig from '../../app.config.ts';
import { HttpError, type Routes } from './http.ts';
import { isRecord } from './values.ts';

const { version: installedVersion = '' } = appConfig;

const noNotice = { title: '', details: '' };
const noNotices = { et: noNotice, en: noNotice, ru: noNotice };

const initialConditions = {
  /** Whether the bank trusts phones with a biometric key. */
  acceptsPhones: true,
  /** How long its access tokens live. */
  tokenSeconds: 900,
  latestNative: installedVersion,
  /** Whether it executes any request id once, and not only those that the application repeats by itself. */
  remembersIds: false,
  /** Whether this version has release notes. */
  hasNews: false,
  /** The day after which this version must be updated, "YYYY-MM-DD"; empty for none. */
  updateBy: '',
  disabledAuthMethod: { SMART_ID: false, MOBILE_ID: false },
  appDownTime: false,
  appDownTimeNotification: noNotices,
  appWarning: false,
  appWarningNotification: noNotices,
};

export type Conditions = typeof initialConditions;

export const createConditions = (): Conditions => structuredClone(initialConditions);

const features = {
  '10.0.0': {
    et: ['Otsi tehinguid ka summa järgi.', 'Jaga maksekorraldust panga allkirjaga.'],
    en: ['Find transactions by their amount too.', 'Share a payment order signed by the bank.'],
    ru: ['Ищите операции также по сумме.', 'Делитесь платежным поручением с подписью банка.'],
  },
};

/** Whether every field of the value is known to the model and has the same type there. */
const hasShapeOf = (model: unknown, value: unknown): boolean =>
  isRecord(model)
    ? isRecord(value) &&
      Object.entries(value).every(
        ([name, field]) => Object.hasOwn(model, name) && hasShapeOf(model[name], field),
      )
    : typeof value === typeof model;

export const conditionRoutes = (conditions: Conditions): Routes => ({
  'GET /expo/cfg/ejavvs.json': () => {
    const { latestNative, hasNews, updateBy } = conditions;
    const version = {
      features: hasNews ? features : {},
      android_sdk: '8',
      ...(updateBy && { ttl: updateBy }),
    };
    return { expo_app: { [installedVersion]: version }, latestNative: { android: latestNative } };
  },

  'GET /expo/cfg/restrictionsInfo.json': () => {
    const { acceptsPhones, tokenSeconds, latestNative, remembersIds, hasNews, updateBy, ...restrictions } =
      conditions;
    return restrictions;
  },

  'GET /ib/public/rest/wallet-flags': () => ({ isAppleEnabled: false, isGoogleEnabled: true }),

  'GET /demo/conditions': () => conditions,

  /** Accepts any subset of the record that the GET returns. */
  'POST /demo/conditions': (call) => {
    const changes = call.body();
    if (!hasShapeOf(initialConditions, changes)) throw new HttpError(400, 'Not a part of the conditions');
    return Object.assign(conditions, changes);
  },
});
