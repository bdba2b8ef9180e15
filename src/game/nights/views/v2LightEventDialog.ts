import { NightChoice } from '../NightChoice';

/** The sister's evenings. */
export class v2LightEventDialog extends NightChoice {
  /** Outside she sleeps with one eye on her brother. */
  protected override get bDreamsOutside(): boolean {
    return false;
  }
}
