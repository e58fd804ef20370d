import { useWindowHeight } from '@/platform/windowHeight';

/** In points. Every phone's display is higher. */
const LOWEST_ROOMY_WINDOW = 480;

/** Whether what is pinned would cover what it is about: in a page at 200 %, or in one half of a split screen. */
export const useIsLow = () => useWindowHeight() < LOWEST_ROOMY_WINDOW;
