import { DoorEnd } from '../doorEnd';

export class vSmallGame01FailDialog extends DoorEnd {}
