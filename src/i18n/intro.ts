// The intro's button labels, bundled so that a new user needn't wait for a whole language to load.
export const intro = {
  et: { skipTour: 'Jätan tutvustuse vahele', next: 'Edasi', continue: 'Sisenen' },
  en: { skipTour: 'Skip intro', next: 'Next', continue: 'Log in' },
  ru: { skipTour: 'Пропускать заставку', next: 'Далее', continue: 'Вход' },
} as const;
