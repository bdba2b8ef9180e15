import type { Play } from '@/headless';

/** Listens to a story or reads a chat to its end, and always takes the first answer. */
export async function readStory(play: Play, dialog = 'vStoryDialog'): Promise<void> {
  await play.appears(dialog, 60);
  for (let turns = 0; play.dialogs().includes(dialog); turns++) {
    if (turns > 200) throw new Error(`${dialog} does not end: ${play.texts().slice(-6).join(' | ')}`);
    const answer = ['vStoryOption', 'vChatOption'].find((option) => play.shows(`${option}/button`));
    if (answer) await play.tap(`${answer}/button`);
    else await play.tap({ x: 512, y: 100 });
    await play.live({ seconds: 0.5 });
  }
}
