/*
 * Answers the questions about biometrics and screen lock from the browser phone's settings, read
 * anew on each call.
 */
import { readSettings } from './browserPhone/settings';

export const hasBiometricHardware = async () => readSettings().fingerprintSensor;

export const isBiometricsEnrolled = async () => readSettings().fingerprints !== '';

export const supportsFingerprint = async () => readSettings().fingerprintSensor;

export const hasScreenLock = async () => readSettings().screenLock;
