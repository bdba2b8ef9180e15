import { person, stage } from '@/world/playlet/playletStage';

export default stage({ ground: 'game/abroad/square' }, [
  person('nodeSeller', { x: -30, y: -80 }),
  person('nodeQiyue', { x: 430, y: -76 }),
  person('nodeRole', { x: -560, y: -110 }),
]);
