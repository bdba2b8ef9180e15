import { game } from '@/zvframework/game';
import type { vGameActivity } from './views/vGameActivity';

/** A button of the panel. A feature adds its line here, and its button in the panel. */
interface Entry {
  button: keyof vGameActivity & `button${string}`;
  /** As the news call it. */
  name: string;
  opens: string;
  isOpen(): boolean;
  /** On its red disc, beside news that were not seen. */
  count?(): number;
}

export const entries: readonly Entry[] = [
  {
    button: 'buttonGameVip',
    name: 'GAMEVIP',
    opens: 'vGameVipDialog',
    isOpen: () => game.mgrGame.isShowButton(game.mgrGame.HAVE_CONDITION_BTNS.GAME_VIP),
  },
  {
    button: 'buttonBBQ',
    name: 'BBQ',
    opens: 'vNightBBQActiveDialog',
    isOpen: () => game.mgrNightBBQ.isShowEntry(),
  },
  { button: 'buttonSparkCar', name: 'SPARKCAR', opens: 'vCarPublicizeDialog', isOpen: () => game.mgrCar.isLaunching() },
];
