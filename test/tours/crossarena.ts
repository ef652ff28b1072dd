import { tour } from '../browser/tour.ts';

/** The six-ring arena: the defence, the ranking and its awards, a challenge of three teams, a box, and a replay. */
export default tour({}, async (tourist) => {
  await tourist.goTo('contests');
  // Two drags bring the list to its end, however far it runs on after the first.
  for (let i = 0; i < 2; i++) await tourist.drag({ x: 360, y: 1000 }, { x: 360, y: 300 }, { rests: true });
  await tourist.tap('contest13');
  await tourist.sees('换一批');
  await tourist.picture('targets');
  await tourist.gain('x_box0');
  await tourist.tap('x_dmblBtn');
  await tourist.tap('x_hide2');
  await tourist.picture('defence');
  await tourist.back();
  await tourist.tap('tabLDLTRankControl');
  await tourist.picture('ranking');
  await tourist.tap('tabLDLTsjAwardControl');
  await tourist.picture('awards');
  await tourist.tap('tabLDLTsjryControl');
  await tourist.picture('honour');
  await tourist.tap('tabLDLTFightPanelControl');
  await tourist.tap('x_fightBtn2');
  await tourist.sees('对方隐藏了该队');
  await tourist.tap('x_huhuan2');
  await tourist.picture('teams');
  await tourist.tap('x_fight');
  await tourist.sees(/回合/);
  await tourist.tap('AutoFight');
  await tourist.picture('fight');
  await tourist.hurriesUntil('三队战果');
  await tourist.picture('result');
  await tourist.closePopUp();
  await tourist.tap('x_recordBtn');
  await tourist.sees('回放');
  await tourist.picture('records');
  await tourist.tap('回放');
  await tourist.sees(/回合/);
  await tourist.picture('replay');
});
