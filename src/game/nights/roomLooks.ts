/*
 * Describes the hotel and the rented room as `RoomLook` records, from which the night views, the
 * hotel dialog and the texts about rest take pictures, rows and door lines. Grades and rows are
 * fetched by functions at each use, so these shared constants follow the current booking.
 */
import { cfg } from '@/cfg';
import { live_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { furnish, ownPictures } from './ownRoom';
import type { RoomLook } from './RoomNight';

export const hotelLook: RoomLook = {
  liveType: live_type.hotel,
  ways: [['corridor', 150]],
  grade: () => game.mgrHotel.getTodaySelectType(),
  scenes: ['dormitory', 'hotel', 'room', 'roomGood'],
  rows: () => cfg.get_light_event_hotel_db_map(),
  doorLine: (grade) => (grade === 2 ? 11 : 1),
  bReported: true,
  sheepPause: 0.6,
};
export const rentLook: RoomLook = {
  liveType: live_type.rent_house_old,
  // A getter, since the first way depends on the grade: grade 3, the number of scenes, gets the
  // landing, the others the stairs.
  get ways() {
    const bDear = rentLook.grade() === rentLook.scenes.length;
    return [[bDear ? 'landing' : 'stairs', 150] as const, ['homeMedium', 200] as const];
  },
  outside: 'homeMedium',
  grade: () => game.mgrRentHouse.getRentHoseId(),
  scenes: ['roomPoor', 'room', 'roomGood'],
  furnish: (room) => furnish(room),
  ownPictures,
  rows: () => cfg.get_light_event_rent_db_map(),
  // Grades 1, 2 and 3 give 1, 11 and 21. Without a room, grade 0 counts as 1.
  doorLine: (grade) => 10 * (Math.max(1, grade) - 1) + 1,
  bReported: false,
  sheepPause: 0.3,
};

/** Tonight's way to the door: its picture, and x of the door. */
export const wayOf = ({ ways }: RoomLook): readonly [scene: string, door: number] => ways[game.mgrGameTimer.getCurDayIndex() % ways.length]!;
/** The picture of the room, `scene/<name>`. The best grades share the last one. */
export const sceneOf = ({ scenes, grade }: RoomLook): string => scenes[grade() - 1] ?? scenes.at(-1)!;
