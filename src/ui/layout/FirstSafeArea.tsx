/** Around the first screen and the rest of the application. */
export { MeasuredSafeArea as FirstSafeArea } from './MeasuredSafeArea';
