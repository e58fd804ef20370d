// The configuration of the running build: the update's when there is one, else the installed one.
import Constants from 'expo-constants';
import { readManifest } from './manifestRecord';

export const manifest = readManifest(Constants.expoConfig ?? {});
