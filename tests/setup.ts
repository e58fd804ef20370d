import { cleanup } from '@testing-library/react';
import { afterEach, beforeAll } from 'vitest';
import { i18n } from '@/i18n/i18n';

// Tests find things by the text that a person reads, in English.
beforeAll(() => i18n.changeLanguage('en'));
afterEach(cleanup);
