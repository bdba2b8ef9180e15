import type { GuideId } from '@/cfgIds';
import type { MessageWith } from '@/zvframework/MsgHandler';

/** An event on the screen: the first entry is its name. */
export type Trigger = readonly [point: string, ...more: unknown[]];

/** One step of a guide: the parts it points at, its text, and the event that ends it. */
export interface GuideRow {
  /** A unique number. */
  id: number;
  guideId: GuideId;
  /** From 0. */
  step: number;
  /** Names under which screens have registered their parts. */
  nodeNames: string[];
  /** Empty: follows the previous step at once. */
  startTrigger: Trigger[];
  completeTrigger: Trigger[];
  cancelTrigger: Trigger[];
  /** Begins its guide when its trigger comes. */
  bStartStep?: boolean;
  /** Sent when it is shown. */
  startMsg?: [message: MessageWith<undefined>];
  /** On step 0: the guide is shown each time. */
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
  /** Darkens the space between its two parts, the upper one first. */
  bApart?: boolean;
  /** Dark parts of the screen can be touched as well. */
  bOpen?: boolean;
  /** The text of the tip's button; without it there is none. */
  tipSureStr?: string;
}
declare module '@/cfg' {
  interface Tables {
    guide_db: GuideRow;
  }
}
