import { area, group, pill } from '@/kit/words';
import { homeStage } from '@/world/home/homeStage';

const screen = { width: 1024, height: 576 } as const;

export default area(screen, [
  homeStage,
  group('nodeComfort', pill('labelComfort', 'home-armchair', { width: 130 }), { x: 340, y: 254, anchor: 'LRT' }),
]);
