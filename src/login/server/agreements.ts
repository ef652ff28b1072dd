import { deploy, SDKSource } from '../../core/deploy.ts';
import { getSourceName } from '../../core/edition.ts';

/** The texts that the player may read before he starts. By number: title, headline and file. */
const agreements = {
  1: ['隐私政策', '隐私保护政策', 'merol_yinsi'],
  2: ['用户协议', '用户服务协议', 'merol_xieyi'],
  3: ['适龄提示', '适龄提示详情', 'dolp_sl'],
  4: ['儿童隐私保护指引', '儿童隐私保护指引', 'merol_ertong'],
  5: ['第三方信息共享清单', '第三方信息共享清单', 'merol_disanfang'],
} as const;
export type AgreementKind = keyof typeof agreements;

/** The number of the age hint for parents, to which nobody has to agree. */
export const AGE_HINT = 3;

const onQQ = new Set<SDKSource>([
  SDKSource.QQ_MIN_GAME,
  SDKSource.QQ_XINGYOUH5,
  SDKSource.QQ_XINYUEAPP,
  SDKSource.QQ_TXSPH5,
]);
const agreementsOnQQ = (): Partial<Record<AgreementKind, readonly [string, string, string]>> => ({
  1: ['隐私政策', `《${getSourceName()}隐私政策》`, 'qq_ys'],
  2: ['用户协议', '用户服务协议', 'qq_xy'],
});

export function agreementOf(kind: AgreementKind): { title: string; headline: string; path: string } {
  const [title, headline, file] = (onQQ.has(deploy.source) && agreementsOnQQ()[kind]) || agreements[kind];
  return { title, headline, path: `SDKRes/${file}.txt` };
}
