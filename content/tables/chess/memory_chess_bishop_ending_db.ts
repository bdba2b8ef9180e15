import { rows } from '@/cfg';

/** Games that passers-by lost long ago, against people whom the player knows. */
export default rows('memory_chess_bishop_ending_db', 'common', [
  {
    id: 1,
    npcName: '当年的柴叔',
    headIcon: 'NPCRecycle',
    mapName: 'initMap3',
    begins: '那年厂门口，柴叔赢我半步。',
    wins: '舒服了。三十年没这么舒服。',
    loses: '对，当年我也是这么输的。',
  },
  {
    id: 2,
    npcName: '当年的鲁伯',
    headIcon: 'NPCFishMan',
    mapName: 'initMap8',
    begins: '那天船没出海，鲁伯赢了我。',
    wins: '今晚能睡个整觉了。',
    loses: '那天风大，不怪你。',
  },
  {
    id: 3,
    npcName: '当年的葛老爷子',
    headIcon: 'NPCGodizhulaotou',
    mapName: 'initMap14',
    begins: '葛老头那盘，我一直不服。',
    wins: '明天我就去告诉他！',
    loses: '他还是他，我还是我。',
  },
]);
