/*
 * Fills a pass page whose rows are reached by points, from a service that supplies the pass, its
 * points and its award. The caller adds the row cell, the offer, the reply to a tap on an
 * unreached row, and the opening of the rules text. The points track is drawn first, then the page
 * itself; the rules panel is put together only on a tap.
 */
import { getInstance, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node } from '../../../engine/Node.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { type PassPageNodes, type ShownPass, showPassPage } from '../../common/passPage.ts';
import type { PointsPassRow, PointsPassService } from './PointsPassService.ts';
import { showPointsTrack, type TrackNodes } from './track.ts';

interface PointsPassNodes extends TrackNodes {
  page: PassPageNodes;
  x_explain: Node;
  x_moreLab: Label;
}

interface ShownPointsPass extends Pick<ShownPass<PointsPassRow>, 'cell' | 'offer' | 'unreached'> {
  /** How its rules begin: what brings the points. */
  rules: string;
}

/** Fills the page of the daily or the staged-trial pass. */
export function showPointsPass(
  nodes: PointsPassNodes,
  service: PointsPassService,
  { rules, ...shown }: ShownPointsPass,
): void {
  onTap(nodes.x_explain, () => showRules(rules, service.kind.feature));
  showPointsTrack(nodes, service, T.PASS_POINTS);
  showPassPage(nodes.page, {
    pass: service.pass,
    heading: T.PASS_POINTS,
    titleOf: ({ exp }) => String(exp),
    award: service.getAwardofBuyView(),
    claimsAll: true,
    ...shown,
  });
}

/** Explains when the pass opens, and how it works. */
function showRules(rules: string, openId: number): void {
  // Without a row for this feature no panel opens, as there are no opening conditions to tell.
  const feature = Table.find('systemOpenConfig', 'type', openId);
  if (!feature) return;
  const day = feature.day > 0 ? T.WARMAKES6 + feature.day + T.PENGLAIWARMAKES7 : '';
  // The comma appears only after a day part: day 3 and level 50 give both conditions with '，'
  // between them, day 0 gives the level alone.
  const lv = feature.lv > 0 ? `${day && '，'}${T.PENGLAIWARMAKES11}${feature.lv}${T.JI}` : '';
  const text = rules + day + lv + T.WARMAKES4;
  getInstance('ViewControl').addSmallPanel(makeView('PublicExplainPanel', text));
}
