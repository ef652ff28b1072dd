/*
 * Lists the chances of what a box or treasure map can give, rarest first. The constructor turns
 * either source into the same `Odds` records, sorts them and shrinks the pop-up to fit; `initData`
 * then hands them to the list, where `PackSeeOddsList` draws each line.
 */
import { registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { Contents } from '../../../ui/Contents.ts';
import { Tools } from '../../../ui/Tools.ts';
import { lowerPlate } from '../../../ui/tools/cutOut.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { PropParsingTools } from '../items/PropParsingTools.ts';
import { propCategory } from '../items/propCategory.ts';

interface Odds {
  name: string;
  quality: number;
  num: number;
  /** Percent. */
  gl: number;
}

/**
 * Height of a line without the gap below it, for working out how much room the list needs.
 */
const ROW = 22;
/** In a treasure map's table, a percent is this much. */
const MAP_PERCENT = 100_000;

const oddsOf = ({ name, quality, num }: PropParsingTools, percent: number): Odds => ({
  name,
  quality,
  num,
  gl: Tools.numberFixed(percent, 2),
});

/**
 * Each table row holds one award with its own chance: 2,500,000 divided by `MAP_PERCENT` gives 25
 * percent.
 */
const oddsOfMaps = (): Odds[] =>
  Table.getAll('sunvoFigureConfig').map(({ award, showProbability }) =>
    oddsOf(new PropParsingTools(award), showProbability / MAP_PERCENT),
  );
/**
 * Here the chance is part of the award text and counts hundredths of a percent, so 250 becomes
 * 2.5.
 */
const oddsOfAward = (award: string): Odds[] =>
  PropParsingTools.PropParsingNotGroup(award).map((record) => oddsOf(record, record.odds / 100));

/** How likely each thing is that a box can give; the rarest first. */
export class PackSeeOddsUi extends smallPanel('Pack/PackSeeOdds') {
  readonly #odds: readonly Odds[];

  constructor({ awardStr, type }: { awardStr: string; type: number }) {
    super();
    const odds = type === propCategory.treasureMap ? oddsOfMaps() : oddsOfAward(awardStr);
    // Sorts by the rounded percentage; things that round to the same value keep the order of their
    // source.
    this.#odds = odds.sort((one, other) => one.gl - other.gl);
    const { x_list: list, x_ground: ground } = this;
    // Seven things in two columns need four lines; with a gap of 4 that is 4 * 26 = 104. A list
    // 150 high then has 46 to spare.
    const needed = Math.ceil(odds.length / list.repeatX) * (ROW + list.spaceY);
    // A list that needs more than its height keeps it, since the spare room can't fall below 0.
    const spare = Math.max(0, list.height - needed);
    list.height -= spare;
    lowerPlate(this, ground, spare);
  }
  override initData(): void {
    EuiUtil.setListData(this.x_list, PackSeeOddsList, this.#odds);
  }
}
registerView('PackSeeOddsUi', PackSeeOddsUi);

/**
 * Declared below the class that uses it, which works because `initData` reads the name only once a
 * pop-up is opened.
 */
export class PackSeeOddsList extends sceneItem('Pack/PackSeeOddsList') {
  override dataChange({ name, quality, num, gl }: Odds): void {
    // A single thing shows no count: the name is followed by `x3:` for three, but by a bare colon
    // for one.
    this.x_name.text = num > 1 ? `${name}x${Tools.digitalConversion(num)}:` : `${name}:`;
    this.x_name.color = Contents.nameColour(quality, 1);
    this.x_value.text = `${gl}%`;
  }
}
