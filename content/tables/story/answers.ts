import { reminderOptions } from '#content/goods/reminders';
import { hatOptions } from '#content/goods/series/sisterHat';
import { henOptions } from '#content/goods/series/sonHen';
import { rows } from '@/cfg';

export default rows('fix_NPC_option_db', 'common', [...henOptions, ...hatOptions, ...reminderOptions]);
