/*
 * Runs the road drive just as `RoadDrive` defines it.
 */
import { RoadDrive } from '../road/RoadDrive';

export class vDrivingTest3Dialog extends RoadDrive {}
