import { sisterScenes } from '#content/goods/scenes/sister';
import { type Scene, scripts } from '#content/goods/scenes/stage';
import { rows } from '@/cfg';

/** Scenes with 小满, the sister's little brother, play only while he is with her. */
const whileHeIsThere = (scene: Scene): Scene =>
  scene.beats.flat().some(({ npcTag }) => npcTag === 'NPCBrother') ? { ...scene, Condition: `${scene.Condition}&&BROTHER==1` } : scene;

export default rows('perform_script_db', 'slot2', scripts(sisterScenes.map(whileHeIsThere)));
