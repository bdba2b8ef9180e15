import type { GuideId } from '@/cfgIds';
import type { MessageWith } from '@/zvframework/MsgHandler';

/** An event on the screen: the first entry is its name. */
export type Trigger = readonly [point: string, ...more: unknown[]];

/** One step of a guide: the parts it points at, its text, and the event that ends it. */
export interface GuideRow {
  /** A unique number. */
  id: number;
  guideId: GuideId;
  /** Counts from 0. */
  step: number;
  /** Names under which screens have registered their parts. */
  nodeNames: string[];
  /** Events that begin the step. If there are none, the step follows the previous one at once. */
  startTrigger: Trigger[];
  completeTrigger: Trigger[];
  cancelTrigger: Trigger[];
  /** Whether the trigger of this step begins the guide. */
  bStartStep?: boolean;
  /** Sent when the step is shown. */
  startMsg?: [message: MessageWith<undefined>];
  /** On step 0: whether the guide is shown each time. */
  bRepeat?: boolean;
  reportStage1?: string;
  reportStage2?: string;
  reportStage3?: string;
  reportStage4?: string;
  endReportEventId?: number;
  endReportEventDesc?: string;
  tipContent: string;
  /** Follows `tipContent` once the player has used a key or a mouse. */
  atDesk?: string;
  /** The speaker's figure; 宋姐 by default. */
  teller?: string;
  /** A dialog that has to be closed before the step is shown. */
  after?: string;
  /** Whether the space between its two parts is dark. The upper part comes first in `nodeNames`. */
  bApart?: boolean;
  /** Whether the dark parts of the screen can be touched, too. */
  bOpen?: boolean;
  /** The text of the tip's button. Without a text the tip has no button. */
  tipSureStr?: string;
}
declare module '@/cfg' {
  interface Tables {
    guide_db: GuideRow;
  }
}
