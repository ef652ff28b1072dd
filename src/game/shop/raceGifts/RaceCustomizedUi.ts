/*
 * Shows one run of the hero activity: a poster of the hero, the buttons to pick and lock him, and
 * a list of his tiers with a free award and a gift for money in each. A pick comes back from the
 * choosing window as `RACECUSTOMIZE_CLANGE`. The first pick stays in the page until the button
 * locks it; later ones go through a window that asks first. Whatever message arrives, `#show`
 * paints the page anew from the service's state, so the handlers change no nodes themselves.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { RaceCustomizedListBaseItem } from '../../../ui/cells.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showTimeLeft } from '../../activity/page.ts';
import { showClaim } from '../../common/claimRow.ts';
import { type Pack, showPack } from '../../common/packs.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import type { Tier } from './RaceCustomizedService.ts';

interface ShownTier {
  tier: Tier;
  /** The hero whose gifts are shown. He may not be locked yet. */
  hero: HeroInfo | null;
  activityId: number;
}

const customizing = () => getInstance('RaceCustomizedService');

class RaceCustomizedList extends RaceCustomizedListBaseItem<ShownTier> {
  override dataChange({ tier, hero, activityId }: ShownTier): void {
    const { id, needStar, num, topUpId } = tier;
    // The stars of the locked hero, not of the one shown. While a hero is merely picked this is 0,
    // and gifts that need stars stay barred.
    const stars = customizing().getHero(activityId)?.getStarLv() ?? 0;
    // Also serves as the explanation: if the award can't be claimed, `freeAward` sends nothing and
    // tells the player why when it is the hero or his stars that fall short.
    const claim = () => customizing().freeAward(needStar, activityId);
    showClaim(this.claim, {
      title: fillIn(T.RACECUS_TIER, [needStar]),
      award: tier.awardFree,
      progress: [stars, needStar],
      state: customizing().freeStateOf(tier, activityId),
      claim,
      explain: claim,
    });
    // The award follows the hero shown, so a picked hero already previews the part for his race.
    // Without a hero the race is 0.
    const pack: Pack = {
      id,
      name: T.RACECUS_GIFT,
      limit: num,
      period: 'ever',
      discount: 0,
      award: customizing().getGiftAward(tier, hero?.getRace() ?? 0),
      price: { kind: 'money', topUpId },
      bought: customizing().getBuyCount(needStar, activityId),
    };
    // Names the stars needed in place of a purchase; `buyGift` checks them again.
    const lock = stars < needStar ? fillIn(T.RACECUS_NEEDS, [needStar]) : undefined;
    showPack(this.goods, pack, () => customizing().buyGift(tier, activityId), lock);
  }
}

/** The page of the customisation: the hero on the poster, his tiers below. */
export class RaceCustomizedUi extends sceneView('RaceCustomized/RaceCustomized') {
  /** The hero whom the player has picked, but not locked yet; 0: none. */
  #picked = 0;

  get #run(): number {
    return this.activityId ?? 0;
  }

  /**
   * Paints what is known at once, then asks for the current state. The reply sends
   * `RACECUSTOMIZE_UPDATA`, which leads to `#show` again.
   */
  override init(): void {
    showTimeLeft(this.x_time, this.#run);
    this.#show();
    if (this.#run) customizing().getMsg(this.#run);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RACECUSTOMIZE_UPDATA);
    this.addMessage(MsgCMD.RACECUSTOMIZE_CLANGE);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
  }
  override recvMsg(...[event, heroId]: Received): void {
    // The second part of the message is read as a hero for this event alone; the others just
    // repaint.
    if (event === MsgCMD.RACECUSTOMIZE_CLANGE) this.#pick(heroId);
    this.#show();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_lockBtn) customizing().chooseHero(this.#picked, this.#run);
    else if (target === this.x_head || target === this.x_pickBtn) this.#offerHeroes();
  }

  #offerHeroes(): void {
    // The limit concerns replacements. As long as no hero is locked, the choice is open even if no
    // change is allowed.
    if (customizing().getHeroId(this.#run) && !customizing().getChangesLeft(this.#run))
      TipsControl.show(T.RACECUS_NO_CHANGES);
    else getInstance('ViewControl').addSmallPanel(makeView('RaceCustomizedChoose', this.#run));
  }

  /** The player has picked a hero. The first one is locked by the button. For a later one, the player is asked. */
  #pick(to: number): void {
    const from = customizing().getHeroId(this.#run);
    // Runs after the player has agreed in the window. The service then sends the lock and, on the
    // reply, has the page repainted.
    const yes = () => customizing().chooseHero(to, this.#run);
    if (!from) this.#picked = to;
    else if (from === to) TipsControl.show(T.YIXUANZE);
    else {
      const changes = getInstance('GameConfigControl').getValToNum('activity_race_change');
      getInstance('ViewControl').addSmallPanel(makeView('RaceCustomizedReplace', { from, to, changes, yes }));
    }
  }

  #show(): void {
    const activityId = this.#run;
    const lockedId = customizing().getHeroId(activityId);
    // A locked hero goes before a picked one, so `#picked` needn't be cleared after the lock.
    const hero = getInstance('HeroService').getHeroDataById1(lockedId || this.#picked);
    this.x_head.skin = hero?.getIcon(false) ?? 'RaceCustomized/img_add.png';
    this.x_name.text = hero?.getName() ?? T.RACECUS_PICK;
    this.x_lock.visible = lockedId !== 0;
    this.x_changes.text = lockedId ? fillIn(T.RACECUS_CHANGES_LEFT, [customizing().getChangesLeft(activityId)]) : '';
    // Locking is offered just between the first pick and the lock. At other times the pick button
    // takes its place, also for replacing a locked hero.
    this.x_lockBtn.visible = !lockedId && hero !== null;
    this.x_pickBtn.visible = !this.x_lockBtn.visible;
    // Before a hero is chosen, the tiers of the highest quality in the run serve as a preview.
    const tiers = customizing().getQualityArr(
      hero?.getQuality() ?? customizing().getMaxQuality(activityId),
      activityId,
    );
    this.x_list.setData(
      tiers.map((tier) => ({ tier, hero, activityId })),
      RaceCustomizedList,
    );
  }
}
registerView('RaceCustomizedUi', RaceCustomizedUi);
