/*
 * Lets the shared claim row build the whole cell, passing the field names for its title, awards,
 * button and stamp.
 */
import { cell } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';

const names = { title: 'x_title', awards: 'x_list', button: 'x_btn', stamp: 'x_img1' };

export default cell(640, 150, claimRow({ title: '参与攻占瀛州凤鸣主城', names }));
