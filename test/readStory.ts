import type { vStoryOption } from '@/game/story/views/vStoryOption';
import type { Play } from '@/headless';
import { onNoScreen, Townsman } from './Townsman';

/** Reads a story or a chat to its end, and always takes the first answer. */
export const readStory = (play: Play, dialog?: string): Promise<void> => new Townsman(onNoScreen(play)).readStory(dialog);
/** Says something at a place, as the step of a story that has begun there allows. */
export function bringUp(play: Play, place: string, words: string): void {
  const talk = play.game.mgrPlot.getTaskOptions(place).find(({ content }) => content.startsWith(words));
  if (!talk) throw new Error(`no step that has begun lets the player say "${words}" at ${place}`);
  talk.callback(null);
}
/** Waits until an answer is offered, and chooses it. */
export async function choose(play: Play, name: string, seconds = 20): Promise<void> {
  await play.until(name, () => play.texts().includes(name), seconds);
  await play.tap(`vStoryOption/${name}`);
}
/** Answers the next phone call, and reads it to its end. */
export const answerCall = (play: Play): Promise<void> => new Townsman(onNoScreen(play)).answerCall();

/** Skips the talk with which a job begins. */
export async function skipTalk(play: Play): Promise<void> {
  if (play.dialogs().at(-1) === 'vStoryDialog') await play.tap('vStoryDialog/跳过');
}

/** Returns the answers that have an exclamation mark in the open talk. */
export function markedIn(play: Play): string[] {
  const answers = play.view('vStoryDialog').nodeScrollview.children as unknown as vStoryOption[];
  return answers.filter(({ tanhao }) => tanhao.active).map(({ labelOption }) => labelOption.string.replace(/[[\n].*/s, ''));
}
