/*
 * Tries the credit rows once the PDF library has loaded.
 */
import { loadPdfLibrary } from '@tests/pdf';
import { beforeAll } from 'vitest';
import { credit } from './credit';
import { tryChanges } from './runner';

beforeAll(loadPdfLibrary);
tryChanges(credit);
