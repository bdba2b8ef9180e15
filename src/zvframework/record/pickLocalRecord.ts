import { ASSET } from '@/engine/assets';
import { game } from '../game';

/** Lets a tester begin with one of the saves that come with the game. `shown` is called when the list appears, or can't be loaded. */
export function pickLocalRecord(shown: () => void): void {
  game.mgrDirector.loadRes('cfg/record_local', ASSET.json, (error, saved) => {
    shown();
    if (error || !saved) return;
    const records = saved.data as { desc: string; recordStr: string }[];
    const options = [{ text: '关闭', value: '' }, ...records.map(({ desc, recordStr }) => ({ text: desc, value: recordStr }))];
    game.mgrTip.showPicker('', options, (text) => {
      if (text) game.mgrGameTimer.inputCompressedRecord(text);
    });
  });
}
