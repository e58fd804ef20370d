export { MeasuredSafeArea as LaterSafeArea } from './MeasuredSafeArea';
