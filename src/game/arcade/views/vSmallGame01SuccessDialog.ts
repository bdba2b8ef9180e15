import { DoorEnd } from '../doorEnd';

export class vSmallGame01SuccessDialog extends DoorEnd {}
