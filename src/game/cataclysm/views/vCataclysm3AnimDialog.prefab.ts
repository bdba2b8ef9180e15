import { area, flat, group, picture } from '@/kit/words';
import { person, stage } from '@/world/playlet/playletStage';

const confetti = (i: number) => group(`nodePaper${i}`, picture('game/flood/paper', {}), { x: -560 + ((i * 173) % 1120), y: 300 });

export default stage(
  { ground: 'game/flood/square' },
  [
    group('nodeMud', area({}, []), { x: 0, y: 0 }),
    picture('game/flood/platform', { x: 0, y: 0 }),
    group('nodeDoors', area({}, []), { x: 0, y: 0 }),
    person('nodeLuRen4', { x: -206, y: -34 }),
    person('nodeLeader', { x: -108, y: -23 }),
    person('nodeRole', { x: 92, y: -17 }),
    person('nodeLuRen8', { x: 218, y: -34 }),
    person('nodeLuRen1', { x: -446, y: -194 }),
    person('nodeLuRen2', { x: -348, y: -206 }),
    person('nodeLuRen3', { x: -248, y: -194 }),
    person('nodeLuRen5', { x: 236, y: -206 }),
    person('nodeLuRen6', { x: 338, y: -194 }),
    person('nodeLuRen7', { x: 444, y: -206 }),
    group('nodeMedal', picture('game/flood/medal', {}), { x: 96, y: -40, hidden: true }),
  ],
  [],
  [
    group('nodePapers', area({}, [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17].map(confetti)), { x: 0, y: 0 }),
    group('nodeBlack', flat(0x000000, { width: 3200, height: 1200, x: 0, y: 0 }), { x: 0, y: 0, hidden: true }),
  ],
);
