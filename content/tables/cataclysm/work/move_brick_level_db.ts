/*
 * Uses the shared skill levels for carrying bricks unchanged, with no column of its own.
 */
import { skillLevels } from '#content/goods/skillLevels';
import { rows } from '@/cfg';
import { play_method } from '@/zvframework/Const';

export default rows('move_brick_level_db', 'slot1', skillLevels(play_method.moveBrick));
