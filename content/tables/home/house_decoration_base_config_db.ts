/*
 * Gives the table its single home grid row, with a cell width taken from the scene art's own CELL
 * so that the two agree.
 */
import { CELL } from '#art/scenes/homePieces';
import { rows } from '@/cfg';

export default rows('house_decoration_base_config_db', 'common', [{ id: 1, gridWidth: CELL }]);
