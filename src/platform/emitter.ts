// The process-wide bus of named signals. The application's native modules emit on it, too.
export { DeviceEventEmitter as emitter } from 'react-native';
