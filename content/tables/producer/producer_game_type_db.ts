/*
 * Describes the kinds of game that can be made and how strongly players of each care about three
 * qualities.
 */
import { GAME } from '#content/goods/producer';
import { rows } from '@/cfg';

/**
 * The descriptions follow the taste numbers: parkour complains of stutter and peaks at 1.7 in
 * second place, while riddles needs no pictures and has 0.6 in first. The large online game is the
 * one row with bClose set, and its tastes are level. Ids come from GAME, which events also use in
 * gameType.
 */
export default rows('producer_game_type_db', 'common', [
  { id: GAME.parkour, name: '跑酷', icon: 'icon/running-shoe', bClose: false, desc: '别卡。卡一下，我摔一下。', taste: [0.9, 1.7, 0.8] },
  { id: GAME.shopkeeping, name: '经营', icon: 'icon/abacus', bClose: false, desc: '招牌要好看，账要算得快。', taste: [1.5, 1.3, 0.7] },
  { id: GAME.riddles, name: '解谜', icon: 'icon/magnifying-glass-tilted-left', bClose: false, desc: '画面？我闭着眼睛想。', taste: [0.6, 0.6, 1.4] },
  { id: GAME.raising, name: '养成', icon: 'icon/egg', bClose: false, desc: '它不可爱，我不养。', taste: [1.7, 0.6, 0.8] },
  { id: GAME.horror, name: '恐怖', icon: 'icon/ghost', bClose: false, desc: '好看到不敢看，还要想到睡不着。', taste: [1.2, 0.5, 1.1] },
  { id: GAME.online, name: '大型网游', icon: 'icon/globe-showing-asia-australia', bClose: true, desc: '江总的梦，每晚都在更新。', taste: [1, 1, 1] },
]);
