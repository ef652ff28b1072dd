/*
 * Fills two pop-ups from the record service: the best fights on a temple's floors, and the awards
 * for first clears in temples or on bosses. Both ask the service for data and draw when its
 * message arrives, reading the service's state again, because the message brings only the signal.
 * The first pop-up asks anew at each change of tab. The second asks for all its types when it
 * opens, so its tabs only redraw.
 */
import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { showClaim } from '../../../game/common/claimRow.ts';
import { untilTold } from '../../../game/common/untilTold.ts';
import type { RankGeneralInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { ZiWeiShenDianRankItemBaseItem } from '../../cells.ts';
import { TEMPLES } from '../rules.ts';
import { bossOf, templeName } from '../temples.ts';
import { type FirstAward, recordKind } from './ZwSdRecordService.ts';

const records = () => getInstance2('ZwSdRecordService');
const headOf = ({ fashion, sexId }: { fashion: number; sexId: number }): string =>
  getInstance('LeadActorService').getHeadImage(fashion, sexId);

class ZiWeiShenDianRankItem extends ZiWeiShenDianRankItemBaseItem<RankGeneralInfo> {
  override dataChange(row: RankGeneralInfo): void {
    // The kind decides what `rankData` means: a power, which is shortened for display, or a number
    // of rounds. The service drops replies of a kind no longer chosen, so newly drawn rows fit
    // `btnIndex`.
    const isByPower = records().btnIndex === recordKind.leastPower;
    const floor = Table.get('zwsdCheckpointConfig', row.rank)?.name ?? '';
    this.x_head.initHead(headOf(row), row.frameId);
    this.x_lab1.text = row.name;
    this.x_lab2.text = isByPower ? T.ZWSD_RECORD_POWER : T.ZWSD_RECORD_ROUNDS;
    this.x_lab3.text = isByPower ? digitalConversion(row.rankData) : String(row.rankData);
    this.x_lab4.text = fillIn(isByPower ? T.ZWSD_LEAST_POWER : T.ZWSD_FEWEST_ROUNDS, [floor]);
    // Only the floor is passed. The service adds the temple and the kind of record that are chosen
    // at the moment of the tap.
    onTap(this.x_btn, () => records().fightPlayBack(row.rank));
  }
}

/** The records of a temple's floors. */
export class ZiWeiShenDianRank extends smallPanel('Game2/ZiWeiShenDian/ZiWeiShenDianRank') {
  /**
   * The kinds stand in the order of the tabs, so the first tab is least power. Field initialisers
   * run right after the base constructor, which must have made the tab nodes by then.
   */
  readonly #tabs = new TabRow(family(this, 'x_tab'), [recordKind.leastPower, recordKind.fewestRounds], {
    onChange: (kind) => records().show(kind),
  });

  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZWSD_RECORD);
    // Opening the pop-up has to ask for the first tab's records itself, as `show` also empties
    // those of an earlier visit.
    records().show(this.#tabs.chosen);
  }
  override recvMsg(): void {
    this.x_list.setData(records().records, ZiWeiShenDianRankItem);
  }
}
registerView('ZiWeiShenDianRank', ZiWeiShenDianRank);

const isTemple = (type: number): boolean => TEMPLES.some((it) => it === type);
/**
 * A temple has a name of its own, while a boss is named after the `npc` of its first level. Type 2
 * goes to `templeName`, type 5 to the first of `levelsOf(5)`.
 */
const groupName = (type: number): string =>
  isTemple(type) ? templeName(type) : (bossOf(getInstance2('WjSdBossService').levelsOf(type)[0]?.npc)?.name ?? '');
/**
 * `checkpointId` points into a different table for temples and bosses, so it means nothing without
 * `type`.
 */
const levelName = ({ type, checkpointId }: FirstAward): string =>
  isTemple(type)
    ? (Table.get('zwsdCheckpointConfig', checkpointId)?.name ?? '')
    : (Table.get('zwsdBossAwardConfig', checkpointId)?.text ?? '');

class ZiWeiShenDianFirstList extends sceneItem('Game2/ZiWeiShenDian/ZiWeiShenDianFirstList')<FirstAward> {
  override dataChange(row: FirstAward): void {
    // Undefined until somebody has cleared the level. The title then says so, and the button for
    // looking up players is hidden.
    const first = records().getPlayer(row.checkpointId, row.type);
    showClaim(this.claim, {
      title: fillIn(T.ZWSD_FIRST, [levelName(row), first?.name ?? T.ZWSD_NO_FIRST]),
      award: row.award,
      state: records().stateOf(row),
      // `claim` checks the state again and sends nothing unless the award can be claimed.
      claim: () => records().claim(row),
    });
    this.x_look.visible = first !== undefined;
    onTap(this.x_look, () => records().lookUp(row));
  }
}

/** The awards for first clears, of all temples or of all bosses. */
export class ZiWeiShenDianFirst extends smallPanel('Game2/ZiWeiShenDian/ZiWeiShenDianFirst')<readonly number[]> {
  /**
   * Undefined until `initData` brings the types, which is why `#show` reads it with `?.`.
   */
  #tabs: TabRow<number> | undefined;

  override initData(types: readonly number[]): void {
    this.#tabs = new TabRow(family(this, 'x_tab'), types, { onChange: () => this.#show() });
    this.#tabs.showWords(types.map(groupName));
    // Sends one request for each type. Each reply leads to ZWSD_FIRSTRECIVE and so to another
    // `#show`, as does a claimed award.
    records().getFirsts(types);
    this.#show();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZWSD_FIRSTRECIVE);
  }
  override recvMsg(): void {
    this.#show();
  }
  #show(): void {
    const temple = getInstance2('ZiWeiShenDianService');
    this.#tabs?.showDots((type) => temple.firstRed(type, isTemple(type)));
    const type = this.#tabs?.chosen ?? 0;
    // The rows come from a config table and exist before the reply, but would look as if nobody
    // had cleared anything. A type counts as told once its reply is stored, even with an empty
    // list.
    untilTold(() => records().areFirstsTold(type), this.x_list);
    EuiUtil.setListData(this.x_list, ZiWeiShenDianFirstList, records().awardsOf(type));
  }
}
registerView('ZiWeiShenDianFirst', ZiWeiShenDianFirst);
