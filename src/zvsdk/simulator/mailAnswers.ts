import { CMD } from '../ZVConsts';
import { type Answers, type Simulation, SUCCESS } from './Simulation';

interface Mail {
  title: string;
  content: string;
}
const KEY = 'ZVModuleDavirIvuv.mail';
/** A box that nobody empties keeps its newest letters. */
const BOX = 50;

/** A box for each receiver; what was fetched is gone from it. */
export const mailAnswers = (sim: Simulation): Answers => ({
  [CMD.CMD_SEND_EMAIL_TO_USER]: ({ mail = {}, userData = '' }) => {
    const { userIds = [], title = '', content = '' } = mail as { userIds?: string[]; title?: string; content?: string };
    const boxes = sim.read<Record<string, Mail[]>>(KEY, {});
    for (const id of userIds) boxes[id] = [...(boxes[id] ?? []), { title, content }].slice(-BOX);
    sim.write(KEY, boxes);
    sim.answer(CMD.CMD_SEND_EMAIL_TO_USER_RESULT, { ...SUCCESS, userData });
  },
  [CMD.CMD_GET_USER_EMAIL]: ({ userId = '', userData = '' }) => {
    const { [String(userId)]: emailData = [], ...rest } = sim.read<Record<string, Mail[]>>(KEY, {});
    if (emailData.length > 0) sim.write(KEY, rest);
    sim.answer(CMD.CMD_GET_USER_EMAIL_RESULT, { ...SUCCESS, userData, emailData });
  },
});
