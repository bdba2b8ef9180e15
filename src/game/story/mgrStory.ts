import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import type { DialogBase } from '@/zvframework/view/DialogBase';
import { canBeSaid, sayInPerson } from './inPerson';

/** An answer that the caller adds to a story. It may carry fields of the caller. */
export interface ExtraOption {
  content: string;
  bAd?: boolean;
  bTask?: boolean;
  bDelivery?: boolean;
  /** Whether this answer isn't possible yet, or not any more today. It is shown pale, and a tap tells when to come again. */
  bNotNow?: boolean;
  /** The action of a rider with an order, shown beside the delivery sign. */
  badge?: string;
}
/** Called at the end of a story with the number of the last answer, the dialog (to go on in it), and the last turn shown. */
export type StoryEnd = (optionNum: number, dialog?: StoryStage, lastStoryId?: number) => void;

export interface StoryContext {
  storyId?: number;
  extraContent?: string | null;
  extraOptions?: readonly ExtraOption[] | null;
  callback?: StoryEnd | null;
  npcId?: string;
}
/** The screen on which stories are told. */
export interface StoryStage extends DialogBase {
  showNewStory(
    storyId: number,
    extraContent?: string | null,
    extraOptions?: readonly ExtraOption[] | null,
    callback?: StoryEnd | null,
    bAutoClose?: boolean,
    npcId?: string,
  ): void;
}

/** Begins all stories and chats. */
export class mgrStory {
  /** The most answers that are shown. More than four can be scrolled. */
  static readonly MOST_OPTIONS = 10;
  /** The story dialog that was opened last. */
  private static stage: StoryStage | null = null;

  /** Tells a story, in the open dialog if there is one. Without a story the callback is still called. */
  static playStory(
    storyId: number | null | undefined,
    extraContent?: string | null,
    extraOptions?: readonly ExtraOption[] | null,
    callback?: StoryEnd | null,
    npcId = '',
  ): StoryStage | null {
    if (!storyId) {
      Timer.callLater(0.1, () => callback?.(1));
      return null;
    }
    if (mgrStory.stage?.isValid && !mgrStory.stage.bClosing) {
      mgrStory.stage.showNewStory(storyId, extraContent, extraOptions, callback, false, npcId);
      return mgrStory.stage;
    }
    const context: StoryContext = {
      storyId,
      extraContent: extraContent ?? null,
      extraOptions: extraOptions ?? null,
      callback: callback ?? null,
      npcId,
    };
    GameController.ins?.role?.listen();
    mgrStory.stage = game.mgrDirector.openDialog('vStoryDialog', context) as StoryStage;
    return mgrStory.stage;
  }

  /** Calls `then` when the current talk is over, or at once if there is none. */
  static whenTold(then: () => void): void {
    const { stage } = mgrStory;
    if (!stage?.isValid || stage.bClosing) {
      then();
      return;
    }
    const { fOnDialogClose } = stage.context;
    stage.context.fOnDialogClose = () => {
      fOnDialogClose?.();
      then();
    };
  }

  /** Whether a chat can be spoken, because the person is in the same room. */
  static readonly canBeSaid = canBeSaid;
  static readonly sayInPerson = sayInPerson;
  /** Plays a chat. `bCall`: the two speak on the phone, and the player reads along. */
  static playChat(chatId: number | null | undefined, callback?: () => void, bCall = false): void {
    if (!chatId) {
      Timer.callLater(0.1, () => callback?.());
      return;
    }
    GameController.ins?.role?.listen();
    game.mgrDirector.openDialog('vChatDialog', { chatId, callback, bCall });
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrStory: typeof mgrStory;
  }
}
