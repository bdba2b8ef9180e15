/*
 * Offers scenes of the town for looking at the radio's news: one for each key of `news`, and some
 * in which the news is announced, already heard or has cattle about. `inWeekOf` only builds a
 * function, so nothing is prepared until a scene is opened.
 */
import { news, newsId } from '#content/goods/news';
import { prepareScene, type Samples } from '@/play/samples';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';

/** Opens the town in a week with this piece of news. */
const inWeekOf = (key: keyof typeof news, before?: () => void) => async (): Promise<void> => {
  await prepareScene('town');
  game.mgrRadioStation.setNews(newsId(key));
  // Runs after `setNews`, because steps such as `lookOutNew` act on the news that is current.
  before?.();
};

export default {
  scenes: {
    ...Object.fromEntries(Object.keys(news).map((key) => [`news-${key}`, inWeekOf(key)])),
    newsInStreet: inWeekOf('rain', () => {
      game.mgrGame.setLockButtonssTate(game.mgrGame.HAVE_CONDITION_BTNS.RADIO_STATION);
      game.mgrRadioStation.bNeedTipNewsInScene = true;
    }),
    newsHeard: inWeekOf('headwind', () => game.mgrRadioStation.lookOutNew()),
    cattleHeard: inWeekOf('cattle', () => game.mgrRadioStation.lookOutNew()),
    crazyCattle: inWeekOf('cattle', () => {
      // Without a pasture on map 1 the player stays where the scene began.
      const at = MapData.buildingDatas[1]?.BuildingCrazyCattleArea?.[0];
      if (at) game.mgrGame.setRolePos({ x: at.x, y: at.y });
    }),
  },
} satisfies Samples;
