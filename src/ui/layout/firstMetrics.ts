/** Null when they were read before there was a window. Nothing renders then until it has reported them. */
export { initialWindowMetrics as firstMetrics } from 'react-native-safe-area-context';
