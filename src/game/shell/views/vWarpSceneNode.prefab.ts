import { color } from '@/kit/style';
import { area, flat, group, icon } from '@/kit/words';

export default area({}, [group('nodeSheet', flat(color.plate)), group('nodeBus', icon('minibus', 96), { x: 0, y: -20 })]);
