// Google hands the wallet's Android library to card issuers only. Without it the phone counts as one without a wallet.
const hasWalletLibrary = Boolean(process.env.TAP_AND_PAY_SDK);

module.exports = {
  dependencies: hasWalletLibrary
    ? {}
    : { '@expensify/react-native-wallet': { platforms: { android: null, ios: null } } },
};
