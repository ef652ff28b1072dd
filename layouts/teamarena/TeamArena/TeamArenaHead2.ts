/*
 * A 140 by 160 cell filled by the shared member card, which gets its field names from here.
 */
import { cell } from '../../kit/index.ts';
import { memberCard } from '../../shared/teamMember.ts';

const names = {
  captain: 'x_duizhang',
  head: 'x_head0RunTime',
  nobody: 'x_img',
  name: 'x_name',
  powerRow: 'x_hbox',
  powerWord: 'x_lab1',
  power: 'x_lab2',
};

export default cell(140, 160, memberCard({ names }));
