/*
 * Names the four fields whose ids farm_grid_db.ts uses as fieldId.
 */
import { rows } from '@/cfg';

export default rows('farm_field_db', 'common', [
  { id: 1, name: '东头田' },
  { id: 2, name: '西头田' },
  { id: 3, name: '坡上田' },
  { id: 4, name: '老井田' },
]);
