import { sisterScenes } from '#content/goods/scenes/sister';
import { scripts } from '#content/goods/scenes/stage';
import { rows } from '@/cfg';

export default rows('perform_script_db', 'slot2', scripts(sisterScenes));
