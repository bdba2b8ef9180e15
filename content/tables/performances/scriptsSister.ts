import { sisterScenes } from '#content/goods/scenes/sister';
import { type Scene, scripts } from '#content/goods/scenes/stage';
import { rows } from '@/cfg';

/** Nobody plays along who is at school, or has not come home. */
const whileHeIsThere = (scene: Scene): Scene =>
  scene.beats.flat().some(({ npcTag }) => npcTag === 'NPCBrother') ? { ...scene, Condition: `${scene.Condition}&&BROTHER==1` } : scene;

export default rows('perform_script_db', 'slot2', scripts(sisterScenes.map(whileHeIsThere)));
