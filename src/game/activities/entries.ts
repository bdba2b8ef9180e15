import { isSonsLife } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';
import type { ViewName } from '@/zvframework/view/view';
import type { vGameActivity } from './views/vGameActivity';

/** Game days on which the trials and the chess club begin. */
const [TRIALS_OPEN, CLUB_OPENS] = [8, 20];

const isUnlocked = (button: 'SIGIN' | 'GAME_VIP' | 'WAR_ORDER' | 'FORECAST'): boolean =>
  game.mgrGame.isShowButton(game.mgrGame.HAVE_CONDITION_BTNS[button]);

/** A button of the panel. A feature that adds one needs a line here and the button in the panel. */
interface Entry {
  button: keyof vGameActivity & `button${string}`;
  /** Name of the button in `new_activity_db`. */
  name: string;
  opens: ViewName;
  isOpen(): boolean;
  /** Whether the panel stays open behind this dialog. */
  bStays?: true;
  /** Number on the red disc, to which unseen news add 1. */
  count?(): number;
}

export const entries: readonly Entry[] = [
  {
    button: 'buttonSign',
    name: 'SIGIN',
    opens: 'vSign7Dialog',
    isOpen: () => isUnlocked('SIGIN') && game.mgrSign.isCopOpenSign() && !game.mgrSign.isAllSignObtained(),
    count: () => game.mgrSign.getRedPointCount(),
  },
  {
    button: 'buttonGameVip',
    name: 'GAMEVIP',
    opens: 'vGameVipDialog',
    isOpen: () => isUnlocked('GAME_VIP'),
  },
  {
    button: 'buttonWarOrder',
    name: 'WARORDER',
    get opens() {
      return game.mgrWarOrder.isWarOrderOpened() ? 'vWarOrderDialog' : 'vWarOrderPreviewDialog';
    },
    isOpen: () => isUnlocked('WAR_ORDER') && game.mgrWarOrder.isOpen(),
  },
  {
    button: 'buttonNextForecast',
    name: 'FORECAST',
    opens: 'vNextForecastDialog',
    isOpen: () => isSonsLife() && isUnlocked('FORECAST') && game.mgrForecast.isOpenNextForecast(),
  },
  {
    button: 'buttonBBQ',
    name: 'BBQ',
    opens: 'vNightBBQActiveDialog',
    bStays: true,
    isOpen: () => game.mgrNightBBQ.isShowEntry(),
  },
  // Lets players design chess boards for others, from the day on which the chess club opens.
  {
    button: 'buttonChessDiy',
    name: 'CHESSDIY',
    opens: 'vChineseChessSelfMadeSelectDialog',
    bStays: true,
    isOpen: () => game.mgrSdk.getCopNumberValueByKey('b_close_diy_chess') === 0 && game.mgrGameTimer.getCurDayIndex() >= CLUB_OPENS,
  },
  {
    button: 'buttonQiXi',
    name: 'QIXI',
    get opens() {
      return game.mgrQiXi.getEntry();
    },
    isOpen: () => game.mgrQiXi.isInActivityTime(),
    count: () => game.mgrQiXi.getRedPointCount(),
  },
  {
    button: 'buttonLimitTime',
    name: 'TRIAL',
    opens: 'vZevEduRovAdidoDialog',
    isOpen: () => game.mgrGameTimer.getCurDayIndex() >= TRIALS_OPEN && game.mgrZevEduRovAdido.getOpenTimeIds().length > 0,
    count: () => game.mgrZevEduRovAdido.getRedPointCount(),
  },
  { button: 'buttonSparkCar', name: 'SPARKCAR', opens: 'vCarPublicizeDialog', bStays: true, isOpen: () => game.mgrCar.isLaunching() },
];
