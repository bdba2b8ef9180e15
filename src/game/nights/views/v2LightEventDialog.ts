import { NightChoice } from '../NightChoice';

/** The end of a day in her life. */
export class v2LightEventDialog extends NightChoice {
  /** She doesn't dream in the park, where she watches over her brother. */
  protected override get bDreamsOutside(): boolean {
    return false;
  }
}
