/** The pop-ups of affinity: details, and those that come after a gift. */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Image } from '../../../engine/Image.ts';
import { bonusLines } from '../../../game/collection/bonusLines.ts';
import { showChanges } from '../../../game/common/attributeChange.ts';
import { showClaim } from '../../../game/common/claimRow.ts';
import { claimState } from '../../../game/common/claimState.ts';
import type { HeroInfo } from '../../../game/hero/HeroInfo.ts';
import type { Requests } from '../../../schema/types.ts';
import { Sound } from '../../../ui/Sound.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { getGiftStr } from './gifts.ts';
import { getHeroAwards, type HeroLevel, type Stage, stages, totalProgress, totalRow } from './levels.ts';

const STAGE_COLOURS = { unlocked: '#16702d', locked: '#75664f' } as const;

const affinity = () => getInstance2('FavorabilityService');

/**
 * Sets the portrait and returns the hero, so that callers can also use the name. For a hero who
 * isn't owned the icon is emptied and the result is null.
 */
function showHead(icon: Image, heroId: number): HeroInfo | null {
  const hero = getInstance('HeroService').getHaveHeroById(heroId);
  icon.skin = hero?.getIcon(false) ?? '';
  return hero;
}

class FavorabilityAttributeItem extends sceneItem('Game2/Favorability/FavorabilityAttributeItem')<Stage> {
  override dataChange({ lv, intro }: Stage): void {
    this.x_need.text = fillIn(T.FAVOR_TOTAL_LEVEL, [lv]);
    this.x_text.text = intro;
    // A stage counts as unlocked at its own level, the same rule by which the service hands out
    // the talents.
    this.x_need.color = this.x_text.color = lv <= affinity().totalLv ? STAGE_COLOURS.unlocked : STAGE_COLOURS.locked;
  }
}

/** What the total level gives now and next, and its stages. */
export class FavorabilityAttribute extends smallPanel('Game2/Favorability/FavorabilityAttribute') {
  override initData(): void {
    const { totalLv, intimacyExp } = affinity();
    // Both numbers count from the present level: with thresholds 100 and 300, an experience of 150
    // shows 50/200. If 300 is the last threshold, 350 shows 350/300.
    const { have, need } = totalProgress(intimacyExp);
    const next = totalRow(totalLv + 1);
    this.x_fntRunTime.rushFntHBox(this.x_fnt, String(totalLv), FntCMD.DISCOUNT);
    this.x_lab1.text = `${T.FAVORABILITY5}${Tools.digitalConversion(have)}/${need}`;
    const lines = bonusLines(totalRow(totalLv) ?? {}, next);
    // A next value of 0 is passed on as undefined, so that an attribute without a further rise
    // shows the top words instead of a number.
    showChanges(
      this.x_list,
      lines.map((line) => ({ ...line, next: line.next || undefined, topWords: T.MAX_LV })),
    );
    EuiUtil.setListData(this.x_list2, FavorabilityAttributeItem, stages());
  }
}
registerView('FavorabilityAttribute', FavorabilityAttribute);

class FavorabilityDetailsItem extends sceneItem('Game2/Favorability/FavorabilityDetailsItem')<HeroLevel> {
  override dataChange(row: HeroLevel): void {
    // Serves both as claim and as explanation, because `award` decides by itself: it shows a tip
    // if the award is claimed or not reached yet, and asks the server otherwise.
    const claim = () => affinity().award(row);
    showClaim(this.claim, {
      title: `${fillIn(T.FAVOR_LEVEL, [row.likeLevel])} · ${row.name}`,
      award: row.award,
      state: claimState(affinity().isReached(row), affinity().isReceiveAward(row.id)),
      claim,
      explain: claim,
    });
  }
}

/** The awards of a hero's levels. */
export class FavorabilityDetails extends smallPanel('Game2/Favorability/FavorabilityDetails')<HeroInfo> {
  override initData(hero: HeroInfo): void {
    showHead(this.x_heroIcon, hero.heroId);
    this.x_name.text = hero.getName();
    this.x_lv.text = fillIn(T.FAVOR_LEVEL, [affinity().levelOf(hero)]);
    this.recvMsg();
  }
  override addViewHandler(): void {
    // The first message follows the player's own claim. The second also covers a claim record
    // pushed by the server while the pop-up is open.
    this.addMessage(MsgCMD.FAVORABILITY_RECAWARD, MsgCMD.FAVORABILITY_RED);
  }
  override recvMsg(): void {
    // Turns claimed into 1 and unclaimed into 0, so claimed awards sink to the end. The sort is
    // stable and keeps the table's order within both groups. It works on the new array from
    // `getHeroAwards`, not on the table.
    const isClaimed = ({ id }: HeroLevel) => Number(affinity().isReceiveAward(id));
    const rows = getHeroAwards(this.data.heroId).sort((a, b) => isClaimed(a) - isClaimed(b));
    EuiUtil.setListData(this.x_list, FavorabilityDetailsItem, rows);
  }
}
registerView('FavorabilityDetails', FavorabilityDetails);

/** The hero thanks the player for a gift. */
export class FavorabilityGiveOK extends smallPanel('Game2/Favorability/FavorabilityGiveOK')<Requests[33595]> {
  /**
   * The data is the request that was sent, so `giftNum` is the number given.
   */
  override initData({ heroId, giftId, giftNum }: Requests[33595]): void {
    const hero = showHead(this.x_heroIcon, heroId);
    const gift = Table.get('likeGiftConfig', giftId);
    this.x_name.text = fillIn(T.FAVOR_THANKS, [hero?.getName() ?? '']);
    // The service saves `lastHeroExp` before it applies the reply and opens this view afterwards,
    // so the difference is the gain: from 100 to 500 gives +400.
    this.x_gain.text = `${T.FAVOR_POINTS}: +${(hero?.intimacyExp ?? 0) - affinity().lastHeroExp}`;
    this.x_list.show(gift ? getGiftStr(gift, giftNum) : '');
  }
  override removeViewHandler(): void {
    // Closing carries the chain on: to the return gift if one is waiting, otherwise straight to
    // the check for a new level.
    affinity().favorabilityGiveOK(this.data.heroId);
  }
}
registerView('FavorabilityGiveOK', FavorabilityGiveOK);

/** The hero's gift in return. */
export class FavorabilityHuiLi extends smallPanel('Game2/Favorability/FavorabilityHuiLi')<{
  heroId: number;
  award: string;
}> {
  /**
   * Only displays the award; the service has already added it to the bag, silently, when the reply
   * came.
   */
  override initData({ heroId, award }: this['data']): void {
    Sound.playEffect('addItemInventory.mp3');
    this.x_lab1.text = showHead(this.x_heroIcon, heroId)?.getName() ?? '';
    this.x_lab2.text = T.FAVORAB4;
    this.x_list.show(award);
  }
  override removeViewHandler(): void {
    // Clears the waiting award, so it isn't shown again after the next gift, and then looks for a
    // new level.
    affinity().favorabilityHuiLi(this.data.heroId);
  }
}
registerView('FavorabilityHuiLi', FavorabilityHuiLi);

/**
 * Compares the level saved before the gift with the one reached. One gift may skip levels, so the
 * two needn't be neighbours.
 */
export class FavorabilityUpLv extends smallPanel('Game2/Favorability/FavorabilityUpLv')<{
  heroId: number;
  lv: number;
}> {
  override initData({ heroId, lv }: this['data']): void {
    const hero = showHead(this.x_heroIcon, heroId);
    this.x_name.text = hero?.getName() ?? '';
    this.x_before.text = fillIn(T.FAVOR_LEVEL, [affinity().lastHeroLv]);
    this.x_after.text = fillIn(T.FAVOR_LEVEL, [lv]);
    // The hint appears only while the hero has a reached award that is still unclaimed.
    this.x_hint.visible = hero !== null && affinity().awardRedAll(hero);
  }
}
registerView('FavorabilityUpLv', FavorabilityUpLv);

/**
 * Appears only if the total level rose and the hero's own level didn't.
 */
export class FavorabilityAllUpLv extends smallPanel('Game2/Favorability/FavorabilityAllUpLv') {
  override initData(): void {
    const { lastAllLv, totalLv } = affinity();
    this.x_before.text = fillIn(T.FAVOR_TOTAL_LEVEL, [lastAllLv]);
    this.x_after.text = fillIn(T.FAVOR_TOTAL_LEVEL, [totalLv]);
    // The old level may lie below the first row; the empty object then stands for no bonuses.
    showChanges(this.x_list, bonusLines(totalRow(lastAllLv) ?? {}, totalRow(totalLv)));
  }
}
registerView('FavorabilityAllUpLv', FavorabilityAllUpLv);
