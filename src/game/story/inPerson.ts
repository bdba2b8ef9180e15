import { IN_PERSON } from '#content/goods/inPerson';
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { chatAnswers, repay, useEffect } from './chatAnswers';

/** Shows a video, then calls `done` with whether it was seen. */
function watch(video: string, done: (bSeen: boolean) => void): void {
  const owner = {};
  const end = (bSeen: boolean) => (about: { adEventId?: string }) => {
    if (about.adEventId !== video) return;
    MsgHandler.removeListeners(owner);
    done(bSeen);
  };
  MsgHandler.registerListeners(owner, { MSG_AD_EVENT_SUCCESSD: end(true), MSG_AD_EVENT_FAILED: end(false) });
  game.mgrAd.triggerAdEvent(video, {}, true);
}

/** Whether a chat can also be played as a talk, because both people are in one room. */
export const canBeSaid = (chatId: number): boolean => cfg.get_story_db(chatId - IN_PERSON) !== undefined;

/** Plays a chat as a talk in one room, line by line and with its answers. */
export function sayInPerson(chatId: number, done: () => void): void {
  const row = cfg.get_chat_db(chatId);
  if (!row) {
    done();
    return;
  }
  const goOn = (next = 0) => (next ? sayInPerson(next, done) : done());
  game.mgrTask.commitData('MSG_FINISH_CHAT', chatId);
  const answers = row.bOver ? [] : chatAnswers(row);
  const offered = answers.map(({ says, ad }) => ({ content: says, bAd: Boolean(ad) }));
  game.mgrStory.playStory(chatId - IN_PERSON, null, offered, (number) => {
    const answer = answers[number - 1];
    if (answers.length === 0 || !answer) {
      goOn(row.bOver ? 0 : row.optionJumpIds?.[0]);
      return;
    }
    const choose = () => {
      const { event, effect, jump } = answer;
      if (event?.[0] === 'noMoney') {
        game.mgrGameTimer.gameFailed('task_failed');
        return;
      }
      if (event?.[0] === 'repayment') {
        repay(row);
        useEffect(row.repaymentEffectId);
      } else if (event?.[0] === 'delayRepayment') game.mgrTask.delayReplayment();
      useEffect(effect);
      goOn(jump);
    };
    if (answer.ad) watch(answer.ad, (bSeen) => (bSeen ? choose() : sayInPerson(chatId, done)));
    else choose();
  });
}
