/** The player's name, gift codes, and the team's answers to feedback. */
import { answer, grant, part, pay, type Rows, refuse } from '../../area.ts';
import { checkName } from '../common/typed.ts';
import { role } from './role.ts';

const [SET_NAME, SET_CDK, FK_MSG] = [32100, 32102, 32103] as const;

const PAID = 1;
const price = '1:1:500';

export const rows: Rows = {
  gameConfig: [{ name: 'alter_name', value: price }],
  tipsConfig: [
    { id: 144, text: '请选择反馈类型' },
    { id: 145, text: '请写下您的意见或建议' },
    { id: 157, text: '今日反馈次数已用完，明日再来吧' },
    { id: 159, text: '修改成功' },
    { id: 160, text: '与现在的名字相同' },
  ],
};

answer(SET_NAME, ({ petName, type, sexId }, player) => {
  const known = role(player);
  // The name is checked before anything is paid, so a name refused here costs nothing.
  checkName(petName);
  // The free change is open only while `renameNum` is 0. Paid changes raise that number too, so
  // paying first uses up the free one.
  if (type !== PAID && known.renameNum) refuse('首次修改的机会已经用过');
  if (type === PAID) pay(player, price);
  Object.assign(known, { petName, sexId, renameNum: known.renameNum + 1 });
  return { newName: petName, nameCost: type === PAID ? price : '' };
});

/**
 * Keys must be in upper case, because what the player types is converted before the lookup:
 * 'vip666' finds VIP666.
 */
const codes: Readonly<Record<string, string>> = { YUNQUE: '1:1:200', VIP666: '1:1:666#2:1:10000' };
const used = part('giftCodes', () => ({ codes: [] as string[] }));
answer(SET_CDK, ({ code }, player) => {
  const word = code.toUpperCase();
  const award = codes[word] ?? refuse('兑换码无效');
  if (used(player).codes.includes(word)) refuse('兑换码已使用');
  // The converted word is stored, so typing the code in another case doesn't make it usable again.
  used(player).codes.push(word);
  grant(player, award);
  return { award };
});

answer(FK_MSG, () => ({ answer: '感谢每一位留言的仙友，大家的建议都已记下' }));
