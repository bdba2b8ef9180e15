import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import type { SpecialEventRow } from './rows';

const TITLE = '事件';

/** Tells the player what has happened, with up to two answers to choose from. */
export function showPrompt({ desc = '', option1, option2, option1desc, option2desc, effect1, effect2, itemStatisId }: SpecialEventRow): void {
  const { mgrTip } = game;
  const use = (effect?: string) => effect && Condition.useEffect(effect, itemStatisId ?? '');
  const take = (effect?: string, said?: string) => () => {
    use(effect);
    if (said) mgrTip.alertPrompt(TITLE, said, '确定');
  };
  const first = take(effect1, option1desc);
  const second = take(effect2, option2desc);
  if (option1 && option2) mgrTip.alertPrompt2(TITLE, desc, option1, option2, first, second);
  else if (option1) mgrTip.alertPrompt(TITLE, desc, option1, first);
  else if (option2) mgrTip.alertPrompt(TITLE, desc, option2, second);
  else
    mgrTip.alertPrompt(TITLE, desc, '确定', () => {
      use(effect1);
      use(effect2);
    });
}
