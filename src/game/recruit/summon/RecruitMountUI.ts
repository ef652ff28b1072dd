/*
 * Runs the summon screen: one chosen kind at a time, with its art, prices, counters and tabs.
 * #choose() sets up everything that depends on the kind, and #refresh() redraws what depends on
 * the server's state, after each choice and after most messages. A tap on a draw button waits
 * until the state is known and goes to startDraw(). Talismans, relics and war souls come back as a
 * message that starts an effect, and the request leaves from #finishEffect(). #isDrawing blocks
 * taps in between.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { activityTime } from '../../../core/timeFormats.ts';
import { inBackground } from '../../../engine/background.ts';
import { family } from '../../../engine/family.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { floatEffect, spin } from '../../../ui/tools/motion.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { type DB, DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { previewAward } from '../../common/AwardPreview.ts';
import { countdown, stopCountdown } from '../../common/countdown.ts';
import { EarlyTap } from '../../common/EarlyTap.ts';
import { untilTold } from '../../common/untilTold.ts';
import { showPrices } from '../draw/drawButtons.ts';
import { checkPoints } from '../draw/pay.ts';
import { showPoints } from '../draw/pointsEntry.ts';
import { type Batch, INGOTS, ONE, TEN, ticketsFor } from '../draw/prices.ts';
import { Carousel } from './Carousel.ts';
import { AntiHeavenWarSoulItem, RecruitMountListUI1 } from './cells.ts';
import { barShare, type CountAward } from './countAwards.ts';
import {
  type CollectibleKind,
  isCollectible,
  openSummons,
  type SummonKind,
  summonKind,
  summonOf,
  summons,
} from './kinds.ts';
import { buttonWords, looks, pointsLooks, titleOf } from './looks.ts';
import { Orbs } from './Orbs.ts';
import { startDraw } from './startDraw.ts';

const TITLE = 'RecruitMount/wuxingzhaohuan.png';
const WAR_SOUL_EFFECT = 'RecruitMount/nitianzhanhun.sk';
const LIGHT_TURN_MS = 30_000;
/** For tables without the setting. */
const USUAL_FULL_LUCK = 100;

/**
 * The services are looked up at each call and not while the modules load, so the order in which
 * they register doesn't matter here.
 */
const mounts = () => getInstance('RecruitMountService');
const warSouls = () => getInstance('AntiHeavenWarSoulService');
const research = () => getInstance('ApplianceZhaoMuService');

/** The summons of the five elements: mounts, talismans, relics, children, war souls and machine parts. */
export class RecruitMountUI extends sceneView('RecruitMount/RecruitMount')<SummonKind | undefined> {
  /**
   * Orbs notes the positions of the orbs now and returns them there later, so nothing may move
   * them before this.
   */
  readonly #orbs = new Orbs(family(this, 'x_qiu'), this.x_effectBox);
  readonly #carousel = new Carousel(family(this, 'x_mount'), mounts().getConfigArr(), (form) => {
    this.x_mountName.text = form ? Table.get('mountConfig', form.mountId)?.name : '';
  });
  #kind: SummonKind = summonKind.mount;
  /** An effect is playing, and at its end the request for a draw is sent. */
  #isDrawing = false;
  #effect: DB | undefined;
  /** Only the server knows whether a draw is free. */
  readonly #tap = new EarlyTap(this, () => summonOf(this.#kind).told);

  override init(kind: SummonKind | undefined): void {
    // As an activity's page this view shows one summon only, and the activity window has its own tabs there.
    this.x_panel.visible = this.activityId === undefined;
    spin(this.x_light, LIGHT_TURN_MS);
    floatEffect(this.x_artBox, 8);
    // The kind asked for comes first, then the one left in the mount service's index, then the
    // first open summon. An index of 0 falls through to the next choice.
    this.#choose(kind || mounts().index || openSummons()[0] || summonKind.mount);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RECRUIT_MSG);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
    this.addMessage(MsgCMD.RECRUIT_FABAO_EFFECT);
    this.addMessage(MsgCMD.ANTIHEAVENWARSOULRECORD_AGAIN);
    // The chosen kind is asked for at once, and the loop below leaves it out so that it isn't
    // fetched twice.
    summonOf(this.#kind).getMsg();
    // Of the other summons, only the red dots on their tabs are to be seen.
    inBackground(() => {
      for (const kind of openSummons()) if (kind !== this.#kind) summonOf(kind).getMsg();
    });
  }
  override recvMsg(...[cmd, data]: Received): void {
    // The message carries the draw itself. Its recruit1() sends the request, and is called only
    // when the orbs have met.
    if (cmd === MsgCMD.RECRUIT_FABAO_EFFECT) this.#gatherOrbs(() => data.recruit1());
    else if (cmd === MsgCMD.ANTIHEAVENWARSOULRECORD_AGAIN) this.#wakeWarSouls(data);
    else this.#refresh();
  }
  override removeViewHandler(): void {
    // 0 tells the rest of the game that the screen is closed, and keeps the next opening from
    // landing on this tab by itself.
    mounts().index = 0;
    // The view's end has given the figures of both back to the pool.
    this.#dropEffect();
    this.#carousel.clear();
  }

  override touchTapHandler({ target }: Touch): void {
    // During an effect a further tap could start a second draw and replace the one that waits. The
    // tabs and the count awards have callbacks of their own and don't pass through here.
    if (this.#isDrawing) return;
    const views = getInstance('ViewControl');
    if (target === this.x_oneBtn) this.#whenKnown((kind) => startDraw(kind, ONE));
    else if (target === this.x_tenBtn) this.#whenKnown((kind) => startDraw(kind, TEN));
    else if (target === this.x_topBox) this.#whenKnown((kind) => this.#drawForPoints(kind));
    else if (target === this.x_left) this.#carousel.move(-1);
    else if (target === this.x_right) this.#carousel.move(1);
    else if (target === this.x_yuLanLab) this.#previewMount();
    else if (target === this.btn2) views.addSmallPanel(makeView('SummonGiftUi', this.#kind));
    else if (target === this.x_ruleBtn) views.addSmallPanel(makeView('RecruitMountTipUI', this.#kind));
    else if (target === this.x_recordBtn) {
      // The record button is shown for two kinds only, war souls and machine parts, so one test is
      // enough.
      const ofSouls = this.#kind === summonKind.warSoul;
      views.addSmallPanel(ofSouls ? makeView('AntiHeavenWarSoulRecord') : makeView('ApplianceRecord'));
    } else if (target === this.x_prizesBtn) previewAward({ award: research().getPrizes() });
    else if (target === this.x_limitStore) views.addPanel('LimitStore999Service');
  }
  /** Waits until the state is known. If the player has chosen another summon meanwhile, nothing is done. */
  #whenKnown(act: (kind: SummonKind) => void): void {
    // Remembers the kind at the time of the tap, because #kind may differ by the time the state
    // arrives.
    const kind = this.#kind;
    this.#tap.take(() => kind === this.#kind && act(kind));
  }
  #drawForPoints(kind: SummonKind): void {
    // The points box is visible for collectible kinds only. The test also narrows the type, so
    // that the service below is known to have points.
    if (!isCollectible(kind)) return;
    const draw = getInstance(summons[kind].service);
    if (checkPoints(draw.integral, draw.getPointsPrice())) draw.jiFenRecrit();
  }
  #previewMount(): void {
    const form = this.#carousel.centre;
    if (!form) return;
    const tip = makeView('TipMountUI', true, { mountId: form.mountId, hxId: form.id, isS: false });
    getInstance('ViewControl').addSmallPanel(tip);
  }

  // ---- the effects before a request

  #gatherOrbs(send: () => void): void {
    this.#isDrawing = true;
    // meet() calls back when the last orb arrives. Until then the request exists only in this
    // callback, so stopping the flight also stops the request.
    this.#orbs.meet(() => this.#finishEffect(send));
  }
  #wakeWarSouls(batch: Batch): void {
    // A message that comes during an effect is dropped, and isGet() has to agree before anything
    // plays.
    if (this.#isDrawing || !warSouls().isGet(batch)) return;
    this.#isDrawing = true;
    // The orbs give no signal here; the end of the figure's animation sends the request. Each orb
    // sets off as the one before arrives: the first drifts for 600 ms and flies for 200, the
    // second drifts for 800, and the fourth arrives after 1400.
    this.#orbs.flyInTurn();
    this.#effect = this.x_effectBox.addChild(DBManager.createDragonByName(WAR_SOUL_EFFECT));
    this.#effect.setCompleteHandler(() => this.#finishEffect(() => warSouls().recruit(batch)));
    this.#effect.play(DBCMD.STAND, false);
  }
  #finishEffect(send: () => void): void {
    // Taps are accepted again and the orbs are on their way back before the request goes out, so
    // the screen doesn't depend on a reply to recover.
    this.#dropEffect();
    this.#orbs.rest();
    send();
  }
  #dropEffect(): void {
    this.#isDrawing = false;
    ObjectPool.push(this.#effect);
    // Forgotten at once, because choosing a kind, finishing an effect and closing the view all
    // come through here, and the same figure must not go to the pool twice.
    this.#effect = undefined;
  }

  // ---- showing a kind

  /** Drops a draw whose effect is still playing. */
  #choose(kind: SummonKind): void {
    // Set first, since #refresh(), the early tap and the counters all read the kind from this
    // field.
    this.#kind = kind;
    // A player who comes back from another window finds the same summon.
    this.data = kind;
    mounts().index = kind;
    this.#dropEffect();
    getInstance('NavStuffBarControl').setStuffData(TITLE, [INGOTS, ticketsFor(summons[kind].name)]);
    this.imBg.skin = looks[kind].ground;
    this.x_title.text = titleOf(kind);
    this.x_oneBtn.label = buttonWords(kind, ONE);
    this.x_tenBtn.label = buttonWords(kind, TEN);
    // This also ends a flight that is under way: show() puts the orbs to rest, which removes their
    // tweens, and the callback that would send the draw never comes.
    this.#orbs.show(looks[kind].orbs);
    if (kind === summonKind.mount) this.#carousel.show();
    else this.#carousel.clear();
    this.#showNodesOf(kind);
    // Comes last, because #refresh() decides for itself whether the badge and the store button are
    // visible.
    this.#refresh();
  }
  #showNodesOf(kind: SummonKind): void {
    // The Record type demands an entry for each kind, so a new kind can't be added without saying
    // which nodes it owns.
    const own: Record<SummonKind, Node[]> = {
      1: [this.x_mountBox],
      3: [this.x_talismanArt],
      4: [this.x_relicArt],
      5: [this.x_childArt],
      6: [this.x_warSoulArt, this.x_luckBox, this.x_recordBtn],
      7: [this.x_applianceArt, this.x_applianceLab, this.x_prizesBtn, this.x_recordBtn],
    };
    // Visibility depends on the chosen kind's list and not on the entry being walked. The record
    // button stands under both 6 and 7: with 6 chosen it is set to true twice, and the entry of 7
    // doesn't hide it again.
    for (const node of Object.values(own).flat()) node.visible = own[kind].includes(node);
    this.x_ruleBtn.visible = kind !== summonKind.appliance;
    this.btn2.visible = mounts().gifts.isOffered(kind);
    this.btn2.skin = looks[kind].gifts;
    this.x_topBox.visible = isCollectible(kind);
    this.x_countBox.visible = !isCollectible(kind);
  }

  #refresh(): void {
    const kind = this.#kind;
    const summon = summonOf(kind);
    // A draw that has failed puts the state in doubt.
    if (!summon.told.isKnown) summon.told.prefetch();
    // Only an explicit false means closed. A summon without opening times has no isNowOpen and
    // counts as open.
    const isOpen = summon.told.isKnown && summon.isNowOpen !== false;
    // Left undefined while the state is unknown or the summon is closed. A free_time that is still
    // at its initial 0 would otherwise pass for a free draw.
    const free = isOpen ? { isThere: summon.free.isThere, next: summon.free_time } : undefined;
    showPrices(this, summons[kind].name, free, () => this.#refresh());
    // Hidden for a start; #showPoints() shows it again for a kind that has a badge.
    this.x_baoImg0.visible = false;
    this.x_limitStore.visible = kind === summonKind.warSoul && getInstance('LimitStore999Service').setOpenFun();
    // The war souls run a countdown in this label. Left running, it would write over the text of
    // the kind chosen next.
    stopCountdown(this.x_tips);
    // These labels show figures that come from the server, so they are handed over together with
    // the test for whether the state is known.
    const words = [this.x_tips, this.points.amount, this.x_luckLab, this.x_countLab, this.x_applianceLab];
    untilTold(() => summon.told.isKnown, ...words);
    if (isCollectible(kind)) this.#showPoints(kind);
    else if (kind === summonKind.warSoul) this.#showWarSouls();
    else this.#showResearch();

    // The tabs are rebuilt at each refresh, as the message behind it may concern another kind than
    // the chosen one.
    const tabs = openSummons().map((it) => ({ kind: it, isChosen: it === kind, choose: () => this.#choose(it) }));
    EuiUtil.setListData(this.x_panel, RecruitMountListUI1, tabs, false, false);
  }
  #showPoints(kind: CollectibleKind): void {
    const draw = getInstance(summons[kind].service);
    const { icon, hint, badge } = pointsLooks[kind];
    showPoints(this.points, draw.integral, draw.getPointsPrice());
    this.points.icon.skin = icon;
    this.x_tips.text = fillIn(T.SUMMON_POINTS_HINT, [draw.getPointsPrice().points, T[hint]]);
    this.x_baoImg0.skin = badge;
    // The badge stays until the special award has been received, which a non-empty specialAward
    // shows. Kinds without a badge picture never show it.
    this.x_baoImg0.visible = badge !== undefined && !draw.specialAward;
  }

  #showWarSouls(): void {
    // Ours: the setting.
    const [luck, fullLuck] = [warSouls().soulLuckyValue, numberSetting('soul_recruit_lucky_num') || USUAL_FULL_LUCK];
    // The bar stops at full width while the label goes on counting: luck 30 of 100 gives 0.3, and
    // 130 gives 1 beside the text 130/100.
    this.x_luckyProgressT.scaleX = Math.min(1, luck / fullLuck);
    this.x_luckLab.text = `${luck}/${fullLuck}`;
    this.#showCounts(warSouls().soulRecruitNum, warSouls().getCountAwards(), (id) => warSouls().getAward(id));

    const { startTime, finishTime } = warSouls().time;
    const isOpen = warSouls().isNowOpen;
    // Counts down to the end while the summon is open and to the start while it is closed; the
    // words follow the same test.
    countdown(this.x_tips, isOpen ? finishTime : startTime, {
      format: (left) => fillIn(isOpen ? T.WAR_SOUL_ENDS : T.WAR_SOUL_OPENS, [activityTime(left)]),
      ended: isOpen ? T.WAR_SOUL_OPEN : T.WEIKAIQI,
      // At zero the summon opens or closes, so the state is fetched anew.
      onEnd: () => warSouls().getMsg(),
    });
  }
  #showResearch(): void {
    const perDay = numberSetting('appliance_recruit_day_num');
    this.x_tips.text = fillIn(T.APPLIANCE_LUCK, [research().getDrawsToPrize()]);
    this.x_applianceLab.text = fillIn(T.APPLIANCE_DAY, [research().getIngotDrawsLeft(), perDay]);
    this.#showCounts(research().studyCount, research().getCountAwards(), (id) => research().getAward(id));
  }
  /**
   * Shared by war souls and machine parts, which differ only in the count, the steps and the
   * service that pays out the award.
   */
  #showCounts(count: number, steps: readonly CountAward[], claim: (id: number) => void): void {
    this.x_countLab.text = fillIn(T.SUMMON_COUNT, [count]);
    const marks = steps.map(({ num }) => num);
    this.x_countProgressT.scaleX = barShare(marks, count);
    const isOpen = summonOf(this.#kind).isNowOpen !== false;
    // A tap on a step doesn't go through touchTapHandler(), so it checks #isDrawing itself: while
    // an effect plays, nothing is claimed.
    const tappable = steps.map((step) => ({ ...step, isOpen, tapped: () => this.#isDrawing || claim(step.id) }));
    EuiUtil.setListData(this.x_countList, AntiHeavenWarSoulItem, tappable, false);
  }
}
// RecruitMountControl opens the view by this name, so the two must match.
registerView('RecruitMountUI', RecruitMountUI);
