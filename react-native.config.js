// Google gives the wallet's Android library to card issuers only. A build without it has no wallet.
const hasWalletLibrary = Boolean(process.env.TAP_AND_PAY_SDK);

export default {
  dependencies: hasWalletLibrary
    ? {}
    : { '@expensify/react-native-wallet': { platforms: { android: null, ios: null } } },
};
