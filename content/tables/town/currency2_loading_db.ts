/*
 * Makes a row of each transition; object keys are strings, hence the Number.
 */
import { transitions } from '#content/city/plan';
import { rows } from '@/cfg';

export default rows(
  'currency2_loading_db',
  'common',
  Object.entries(transitions).map(([id, targetPos]) => ({ id: Number(id), targetPos })),
);
