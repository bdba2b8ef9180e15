import { person, stage } from '@/world/playlet/playletStage';

export default stage({ ground: 'game/journey/emptyChair' }, [person('nodeGuyuyan', { x: 30, y: -110 })]);
