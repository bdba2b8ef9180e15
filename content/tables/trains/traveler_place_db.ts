/*
 * Lists the places on the train's map, which the lines in `traveler_dis_db` join by id. A new
 * place needs a line that leads to it and an id of at most 9.
 */
import { rows } from '@/cfg';
import { SOUND } from '@/zvframework/sounds';

/**
 * Only place 1 may have `bBegin`, and it has to: the check compares the flag with the id.
 */
const VILLAGE = 1;
const TOWN = 2;

// Far places pay more, but their prices vary more.
export default rows('traveler_place_db', 'common', [
  { id: 1, name: '永兴', level: TOWN, bBegin: true, price: [0, 0], at: [-334, -12], sound: SOUND.shiftBell },
  { id: 2, name: '白马', level: VILLAGE, price: [8, 20], at: [-402, 74], sound: SOUND.baa },
  { id: 3, name: '青瓦', level: TOWN, price: [12, 26], at: [-250, 116], sound: SOUND.hammer },
  { id: 4, name: '石桥', level: TOWN, price: [16, 34], at: [-76, 26], sound: SOUND.oil },
  { id: 5, name: '云岭', level: VILLAGE, price: [22, 44], at: [44, 138], sound: SOUND.herdBell },
  { id: 6, name: '麦垛', level: VILLAGE, price: [10, 24], at: [-212, -126], sound: SOUND.cluck },
  { id: 7, name: '灯塔', level: TOWN, price: [26, 50], at: [190, -126], sound: SOUND.foghorn },
]);
