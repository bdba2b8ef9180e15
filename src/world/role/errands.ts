import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { type Companion, type RoleWay, roleWays } from './roleWays';

interface ToolMotions {
  walkAnim: string;
  idleAnim: string;
  /** What is done with it. */
  playAnim: string;
}
/** Rows of `farm_tool_db`: hoes, shovels and picks of all trades are among them. */
export const motionsOf = (toolId: number): Partial<ToolMotions> => (cfg.getDb('farm_tool_db')[toolId] ?? {}) as Partial<ToolMotions>;

const tool = (name: RoleWay['name'], inHand: () => number): RoleWay => ({
  name,
  isOn: () => inHand() !== 0,
  move: () => motionsOf(inHand()).walkAnim,
  idle: () => motionsOf(inHand()).idleAnim,
});
/** Some vehicles are ridden otherwise while one works. */
const job = (
  name: RoleWay['name'],
  isOn: () => boolean,
  ridden: 'roleMoveAnimDelivery' | 'roleMoveAnimSecurity' | 'roleMoveAnimLoveLeaflet',
  move: string,
  idle: string,
): RoleWay => ({
  name,
  isOn,
  move: () => game.mgrGame.getCurVehicelData()?.[ridden] || move,
  idle: () => game.mgrGame.getCurVehicelData()?.roleIdleAnim || idle,
});
const rider = (): boolean => game.mgrGame.getCurVehicleId() !== 0;
const SEEDS = -1;
const GENES = -2;
const fromBag = (toolId: number): boolean => toolId === SEEDS || toolId === GENES;
const beachIdle = { poison: 'ganhai_zhongdu', caught: 'ganhai_beijia', electriced: 'ganhai_idle' } as const;
const truck = (which: 'move' | 'idle'): Companion[] => [
  { figure: 'vehicleBack', animation: which === 'move' ? 'shuiche_walk' : 'shuiche_idle', zIndex: -1, pace: 1 },
  { figure: 'vehicleFront', animation: '', zIndex: 1 },
];

/** How the role looks while it works or is out for something; each feature tells whether it does. */
const errands: RoleWay[] = [
  {
    name: 'performance',
    isOn: ({ acting }) => acting !== null,
    move: ({ acting }) => acting?.moveAnim,
    speed: ({ acting }) => acting?.moveSpeed || 100,
    fixed: true,
  },
  {
    name: 'beach',
    isOn: () => game.mgrGoSea.isStartedGoSea(),
    move: 'ganhai_walk',
    idle: () => beachIdle[game.mgrGoSea.getCurAbnormalState() ?? 'electriced'],
  },
  { name: 'streetCleaning', isOn: () => game.mgrCataclysm2.isInClean(), move: 'ty_qiche01', idle: 'ty_qiche01', companions: truck },
  { name: 'slingshot', isOn: () => game.mgrAnniversary2024.isInShoot(), move: 'dangong_idle', idle: 'dangong_idle' },
  { name: 'swing', isOn: () => game.mgrQiuQian.getInQiuQianUid() !== 0, idle: 'qiuqian2' },
  {
    name: 'fishing',
    isOn: (role) => role.isFishing(),
    idle: (role) => role.fishingMotion,
    companions: (_which, role) => [{ figure: 'fishRod', animation: role.fishingMotion, zIndex: 1 }],
  },
  { name: 'sparkler', isOn: ({ fireworksDur }) => fireworksDur > 0, idle: ({ sparklerMotion }) => sparklerMotion },
  tool('treasureDig', () => game.mgrDigTreasure.digToolId),
  {
    name: 'ranchTool',
    isOn: () => game.mgrRanch.isStayInRanch() && game.mgrRanch.useToolId !== 0,
    move: () => (rider() ? 'ny_idle' : 'ny_walk'),
    idle: 'ny_idle',
  },
  {
    name: 'farmTool',
    isOn: () => game.mgrFarm.useToolId !== 0,
    move: () => (fromBag(game.mgrFarm.useToolId) ? 'zhongzi_walk' : motionsOf(game.mgrFarm.useToolId).walkAnim),
    idle: () => (fromBag(game.mgrFarm.useToolId) ? 'zhongzi_idle' : motionsOf(game.mgrFarm.useToolId).idleAnim),
  },
  {
    name: 'salvage',
    isOn: () => game.mgrSalvage.isInSalvage() || game.mgrSalvage.bInSalvageAnim,
    move: 'citie_walk',
    idle: 'citie_idle',
    speed: 50,
    fixed: true,
    companions: (which) => [{ figure: 'magnet', animation: which === 'move' ? 'citie_walk' : 'citie_idle', zIndex: 1 }],
  },
  {
    name: 'chasingDog',
    isOn: () => game.mgrPet.isChaseDog(),
    move: 'ty_run',
    idle: 'ty_idle',
    speed: () => (cfg.getDb('beta_dog_db')[1] as { playeMoveSpeed: number } | undefined)?.playeMoveSpeed,
    fixed: true,
  },
  job('delivery', () => game.mgrDelivery.isWorking(), 'roleMoveAnimDelivery', 'ty_run', 'ty_idle'),
  {
    name: 'secondHand',
    isOn: () => game.mgrSecondHand.isInSecondHand(),
    move: 'slc_walk',
    idle: 'slc_idle',
    companions: (which) => [{ figure: 'slc', animation: which === 'move' ? 'slc_walk' : 'slc_idle', zIndex: 1 }],
  },
  job('securityGuard', () => game.mgrSecurityGuard.isWorking(), 'roleMoveAnimSecurity', 'baoan__run', 'baoan_idle'),
  job('leaflets', () => game.mgrLove.isLeafleting(), 'roleMoveAnimLoveLeaflet', 'fachuandan_walk', 'fachuandan_idle'),
  {
    name: 'treating',
    isOn: () => game.mgrLove.isTreating(),
    move: 'ty_walk',
    idle: ({ loveMotion }) => loveMotion || 'ty_idle',
    speed: () => game.mgrGameVip.calcValue('MOVE_SPEED', 100),
    fixed: true,
  },
  tool('museumDig', () => game.mgrMuseum.digToolId),
  tool('peachGarden', () => game.mgrPeachGarden.digToolId),
];
for (const errand of errands) roleWays.add(errand);
