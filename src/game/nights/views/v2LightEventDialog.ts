import { NightChoice } from '../NightChoice';

/** The end of a day in the sister's life. */
export class v2LightEventDialog extends NightChoice {
  /** The sister doesn't dream in the park, because she watches over 小满, her little brother. */
  protected override get bDreamsOutside(): boolean {
    return false;
  }
}
