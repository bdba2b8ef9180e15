import { farewell } from '../scenes/farewell';

export default farewell('game/memory/toTheTrain', 'nodeQiyue', 'ticket', '前往地铁口赶飞机');
