import { NPCBase } from '@/world/actors/NPCBase';
import { Resident } from '@/world/actors/Resident';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { Warden } from './Warden';

// Residents; those with a feature of their own are taken over by it.
const residents = `NPCGuanjia NPCRecycle NPCRecycleWife NPCYiSheng NPCNoodles NPCxiaoye NPCJiqirenXiaoGuang
NPCStore NPChunsha NPCBeggar NPCChessCommunicationPart NPCGoBangGenius
NPCTony NPCantiquerian NPCDrivingCoach NPCSinger NPCBadmintonBoy NPCxiaosheng NPCEstateAgency`;
for (const name of residents.split(/\s+/)) NPCBase.allLogisEntitys.registerUntilClaimed(name, Resident);
for (const name of ['NPCGongtou', 'NPCHotel', 'NPCGodizhulaotou']) NPCBase.allLogisEntitys.registerUntilClaimed(name, Warden);

// In a newly opened world all are at their usual places.
populate('game', () => game.mgrNpcBehavior.executingIds.clear());
