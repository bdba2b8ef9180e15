/*
 * Sets the hours and duration of three jobs.
 */
import { rows } from '@/cfg';

export default rows('security_guard_job_db', 'common', [
  { id: 1, receiveHours: [8, 18], duration: 2 },
  { id: 2, receiveHours: [8, 18], duration: 2 },
  { id: 3, receiveHours: [9, 16], duration: 2 },
]);
