// The phone's clock, which goes on evenly when its user or the network sets it: a session would end, and today change.
import { phoneServices } from './phoneServices';

const switchedOnAt = Date.now() - phoneServices.uptime();

/** In milliseconds since 1970, by the clock as it was when the application started. */
export const time = () => switchedOnAt + phoneServices.uptime();
