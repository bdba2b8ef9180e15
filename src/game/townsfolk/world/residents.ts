import { NPCBase } from '@/world/actors/NPCBase';
import { Resident } from '@/world/actors/Resident';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { Warden } from './Warden';

// Neighbours. A feature that has a class of its own for one of them replaces this one.
const residents = `NPCGuanjia NPCRecycle NPCRecycleWife NPCYiSheng NPCNoodles NPCxiaoye NPCJiqirenXiaoGuang
NPCStore NPChunsha NPCBeggar NPCChessCommunicationPart NPCGoBangGenius
NPCTony NPCantiquerian NPCDrivingCoach NPCSinger NPCBadmintonBoy NPCxiaosheng NPCEstateAgency`;
for (const name of residents.split(/\s+/)) NPCBase.allLogisEntitys.registerUntilClaimed(name, Resident);
for (const name of ['NPCGongtou', 'NPCHotel', 'NPCGodizhulaotou']) NPCBase.allLogisEntitys.registerUntilClaimed(name, Warden);

// When the town opens, everybody is at their usual place.
populate('game', () => game.mgrNpcBehavior.executingIds.clear());
