/*
 * Registers the shared `therapists` as the table of massage therapists.
 */
import { therapists } from '#content/goods/massage';
import { rows } from '@/cfg';

export default rows('massage_therapist_db', 'common', therapists);
