import type { GuideId } from '@/cfgIds';
import type { MessageWith } from '@/zvframework/MsgHandler';

/** Something that happened on the screen: the first entry is its name. */
export type Trigger = readonly [point: string, ...more: unknown[]];

/** One step of a guide: what it points at, what it says, and what the player does then. */
export interface GuideRow {
  /** Any number of its own. */
  id: number;
  guideId: GuideId;
  /** From 0. */
  step: number;
  /** Names under which screens have registered their parts. */
  nodeNames: string[];
  /** Empty: follows the step before it at once. */
  startTrigger: Trigger[];
  completeTrigger: Trigger[];
  cancelTrigger: Trigger[];
  /** Begins its guide when its trigger comes. */
  bStartStep?: boolean;
  /** Sent when it is shown. */
  startMsg?: [message: MessageWith<undefined>];
  /** On step 0: comes again each time. */
  bRepeat?: boolean;
  reportStage1?: string;
  reportStage2?: string;
  reportStage3?: string;
  reportStage4?: string;
  endReportEventId?: number;
  endReportEventDesc?: string;
  tipContent: string;
  /** The speaker, by his figure; 宋姐 where nobody is named. */
  teller?: string;
  /** Nothing is shown before this dialog has been read and put away. */
  after?: string;
  /** What lies between the two parts, the upper one first, is as dark as the rest. */
  bApart?: boolean;
  /** What lies in the dark can be touched as well. */
  bOpen?: boolean;
  /** With any text the tip has a button. */
  tipSureStr?: string;
}
declare module '@/cfg' {
  interface Tables {
    guide_db: GuideRow;
  }
}
