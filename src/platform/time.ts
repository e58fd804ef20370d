// A clock that goes on evenly when the user or the network sets the phone's. Otherwise a session would end at
// once, or today would be another day.
import { phoneServices } from './phoneServices';

const switchedOnAt = Date.now() - phoneServices.uptime();

/** In milliseconds since 1970, by the clock as it was when the application started. */
export const time = () => switchedOnAt + phoneServices.uptime();
