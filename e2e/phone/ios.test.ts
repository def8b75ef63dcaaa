/*
 * Runs the shared scene tests on the iOS device.
 */
import { testEveryScene } from './everyScene';

testEveryScene('ios');
