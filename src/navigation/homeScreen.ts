import { screen } from './screen';

/** The first thing that a signed-in user sees. */
export const HomeView = screen(async () => (await import('./HomeView')).HomeView);
