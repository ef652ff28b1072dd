/** What can be retrieved: `type` of `getZiyuanConfig`. */
export const retrievalKind = {
  trials: 101,
  tower: 102,
  coupleDungeon: 103,
  arena: 104,
  crossServerHunt: 105,
  guild: 106,
  offering: 201,
} as const;

const sources = new Map<number, () => string>();

/**
 * For the `start.ts` of a feature whose award depends on how far the player is. `source` gives the award of one run:
 *
 *     offerRetrieval(retrievalKind.tower, () => getInstance('TowerService').sweeps.award);
 */
export function offerRetrieval(kind: number, source: () => string): void {
  sources.set(kind, source);
}

export function currentAwardOf(kind: number): string {
  const source = sources.get(kind);
  if (!source) console.warn('未添加 获取该类型活动资源找回奖励 的方法', kind);
  return source?.() ?? '';
}
