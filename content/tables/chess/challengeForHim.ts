/*
 * Registers a single base config, built for `role`, in slot1 only.
 */
import { challengeConfig } from '#content/goods/chessClub';
import { rows } from '@/cfg';

export default rows('chiness_chess_challenge_base_config', 'slot1', [challengeConfig('role')]);
