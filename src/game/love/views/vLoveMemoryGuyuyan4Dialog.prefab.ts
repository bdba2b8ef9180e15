import { farewell } from '../scenes/farewell';

export default farewell('game/memory/toTheParcels', 'nodeGuyuyan', 'package', '前往飞鸟驿站寄快递');
