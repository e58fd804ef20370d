// The bank's URLs, built from the base URLs in the build configuration.
import { manifest } from '@/platform/manifest';

/** A build without base URLs runs in a browser and uses the page's origin. */
const ownOrigin = typeof location === 'undefined' ? '' : location.origin;

const apiUri = manifest.extra.apiUri || ownOrigin;
export const ibankUri = manifest.extra.ibankUri || ownOrigin;
const ssoUri = manifest.extra.ssoUri || ownOrigin;

const { productionHost } = manifest.extra;
const isPublicBank = ibankUri.includes('test') || ibankUri.includes(productionHost);

/** Not empty on a development back end. */
export const iBankUriExtension = isPublicBank ? '' : '/master';
export const iBankUriExtensionV2 = isPublicBank ? '/i' : '/i/master';

/** Development-only features: need a development back end and a flag that release builds never set. */
export const developmentFeatures = process.env.EXPO_PUBLIC_DEVELOPMENT === '1' && iBankUriExtension !== '';

export const IBANK_API = `${apiUri}/ib/graphql`;
export const SMART_ID_LOGIN = `${apiUri}/ib/public/rest/authorize/sid`;
export const MOBILE_ID_LOGIN = `${apiUri}/ib/public/rest/authorize/mid`;
export const BIOMETRIC_AUTHORIZATION = `${apiUri}/ib/public/rest/authorize/bio`;
export const CONFIRMATION = `${apiUri}/ib/public/rest/confirmation`;
export const GET_TOKEN = `${apiUri}/oauth2/v2/authorize/token`;
export const LONG_SESSION = `${apiUri}/eapi/authentication/long-session`;
export const MAGIC_AUTHORIZATION = `${apiUri}/oauth2/v2/authorize/magic`;
export const GET_HANDOVER_TOKEN = `${apiUri}/eapi/handover/token`;
export const GET_PENSARO_HANDOVER_TOKEN = `${apiUri}/ib/secure/rest/handover-token/v2/PENSARO`;
export const BIOMETRIC_KEY_REGISTRATION = `${apiUri}/ib/secure/rest/bio/registration`;
export const BIOMETRIC_KEY_REGISTRATION_V2 = `${apiUri}/ib/secure/rest/bio/registration/v2`;
export const KEY_ATTESTATION = `${apiUri}/ib/secure/rest/attestation`;
export const BIO_DISPLAY_DATA = `${apiUri}/ib/public/rest/bio/payment/confirm/display-data/session/`;
export const BIO_PAYMENT_DATA = `${apiUri}/ib/public/rest/bio/payment/confirm/payment-data/session/`;
export const BIO_CONFIRM = `${apiUri}/ib/public/rest/bio/payment/confirm/session/`;
export const WALLET = `${apiUri}/ib/secure/rest/wallet`;
export const PUBLIC = `${apiUri}/ib/public`;
export const REQUESTED_PAYMENT_DATA = `${apiUri}/ib/public/rest/payment/request-to-pay/`;

/** Anybody may read them, without a login. */
export const DOCUMENTS = `${ibankUri}/documents`;
export const IBANK_ROOT = `${ibankUri}${iBankUriExtension}`;
export const EXPO_VERSION_INFO = `${ibankUri}/expo/cfg`;
export const CREDIT_APPL_PAGE = `${IBANK_ROOT}/ccappl`;
export const CREDIT_BUSINESS_APPL_PAGE = `${IBANK_ROOT}/krediitkaart_jur`;
export const OV_APPL_PAGE = `${IBANK_ROOT}/ovappl`;
export const FOREIGN_PAYMENT_PAGE = `${IBANK_ROOT}/foreignpmt`;
export const REQUEST_PAYMENT_PAGE = `${ibankUri}${iBankUriExtensionV2}/requestpmt?id=`;
export const TOKEN_HANDOVER = `${ssoUri}/handover/?token=`;

export const BANK_URL = `https://${productionHost}`;
/** The request-to-pay links that people share; a tap on one opens this application's payment form. */
export const REQUEST_PAYMENT_IBANK_LINK = `${BANK_URL}/i/requestpmt`;

export const CUSTOMER_SUPPORT_NUMBER = '+372\u00a0680\u00a01000';
export const CUSTOMER_SUPPORT_MAIL = 'info@ruvopank.example';
export const APP_EMAIL = 'app@ruvopank.example';
export const FINANCE_DEPARTMENT_MAIL = 'finance@ruvopank.example';
export const CUSTOMER_SUPPORT_OPEN_HOURS = '8.30-19.00';
export const MANAGER_ANSWERING_TIME = '08.30-17.00';
