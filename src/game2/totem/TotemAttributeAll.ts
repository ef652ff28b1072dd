/*
 * Shows the totals of the player's totems, their summed attributes and the progress of each suit.
 * The panel takes one overview from the totem service when it opens, writes it into its labels and
 * gives the suits to a list. Each list item receives all steps of one suit, writes the totem names
 * above and one talent line per step below, and asks the service again what is owned or complete.
 */
import { ParseData1 } from '../../core/parse.ts';
import { getInstance2, registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { family } from '../../engine/family.ts';
import { colouredLine, markupOfLine } from '../../game/social/notice/colouredLine.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../ui/views/scenes.ts';
import { attributeLines, type TotemAttribute } from './attributes.ts';
import type { SuitRow } from './collection.ts';
import { talentRow, totemRow } from './TotemInfo.ts';

/**
 * The first two colours go into the markup of a line and have no hash sign; the last two are set
 * on labels directly and need it.
 */
const colours = { owned: '8ee88f', missing: 'cab69f', step: '#8ee88f', lockedStep: '#aea3b5' } as const;
const NAMES_IN_LINE = 2;
const BETWEEN = '  ';

const totems = () => getInstance2('TotemService');

/** The names of a suit's totems, two on a line. Those of the player's own totems stand out. */
function namesOf(steps: readonly SuitRow[]): string {
  const known = steps.map(({ totemId }) => ParseData1(totemId).flatMap((id) => totemRow(id) ?? []));
  // The names come from the first step that has a known totem; the lists of the other steps are
  // not shown.
  const names = (known.find((it) => it.length > 0) ?? []).map(({ id, name }, i) => {
    const colour = totems().getTotemById(id) ? colours.owned : colours.missing;
    // Three names become the first, two spaces, the second, a line break, the third: odd places
    // get the gap, even ones a new line, place 0 nothing.
    const before = i === 0 ? '' : i % NAMES_IN_LINE ? BETWEEN : '<br/>';
    return before + markupOfLine(colouredLine([{ words: name, colour }], 'chat'));
  });
  return names.join('');
}

/** A suit with its steps. */
class TotemAttributeAllItem extends sceneItem('Game2/Totem/TotemAttributeAllItem')<readonly SuitRow[]> {
  override dataChange(steps: readonly SuitRow[]): void {
    // A step without a talent row is dropped, so later steps move up a label. The row travels with
    // its words so that the colour below still belongs to the right step.
    const lines = steps.flatMap((row) => {
      const talent = talentRow(Number.parseInt(row.talentId, 10));
      return talent ? [{ row, words: `[${row.classStar}${T.TOTEM37}]${talent.intro}` }] : [];
    });
    this.x_names.markup = namesOf(steps);
    for (const [i, label] of family(this, 'x_step').entries()) {
      const line = lines[i];
      label.text = line?.words ?? '';
      label.color = line && totems().isJiHuoSuit(line.row) ? colours.step : colours.lockedStep;
    }
  }
}

/**
 * No attributes join to an empty string, which is falsy and gives way to the placeholder text.
 */
const written = (attributes: readonly TotemAttribute[]): string =>
  attributeLines(attributes).join('\n') || T.TOTEM_NO_ATTRIBUTES;

/** What all totems give together, and their suits. */
export class TotemAttributeAll extends smallPanel('Game2/Totem/TotemAttributeAll') {
  override initData(): void {
    const { totleInfo, jiChuAtt, eWai } = totems().getAttAllShow();
    this.x_owned.text = fillIn(T.TOTEM_OWNED, [totleInfo.totle]);
    this.x_stars.text = fillIn(T.TOTEM_STARS, [totleInfo.star]);
    this.x_levels.text = fillIn(T.TOTEM_LEVELS, [totleInfo.lv]);
    this.x_base.text = written(jiChuAtt);
    this.x_extra.text = written(eWai);
    EuiUtil.setListData(this.x_list, TotemAttributeAllItem, totems().getSuit());
  }
}
registerView('TotemAttributeAll', TotemAttributeAll);
