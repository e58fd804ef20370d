// The process-wide event bus. Native modules emit on it too.
export { DeviceEventEmitter as emitter } from 'react-native';
