/*
 * Runs the yard drive just as `YardDrive` defines it.
 */
import { YardDrive } from '../yard/YardDrive';

export class vDrivingTest2Dialog extends YardDrive {}
