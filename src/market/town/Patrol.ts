/*
 * Moves figures along a route that depends on time alone. Each second `march` asks `patrolAt` for
 * the places now and a second later, and tweens from one to the other. No position is carried
 * forward, so a missed beat is made good by the next.
 */
import { everySecond } from '../../core/mvc/life';
import { serverNow } from '../../core/time/serverNow';
import { SECOND } from '../../core/time/units';
import { Container, stopTweens, tween } from '../../engine';
import { Figure } from '../../ui/anim/Figure';
import { patrolAt } from './patrolWay';

/** Four soldiers who walk through the town. The server's clock says where they are. */
export class Patrol extends Container {
  private readonly soldiers = patrolAt(0).map(() => ({ figure: new Figure(), facing: 0 }));

  constructor() {
    super();
    for (const { figure } of this.soldiers) {
      figure.show('xunluobing');
      this.addChild(figure);
    }
    everySecond(this, this.march);
  }

  private march(): void {
    const now = serverNow();
    const [here, next] = [patrolAt(now), patrolAt(now + SECOND)];
    this.soldiers.forEach((soldier, i) => {
      const { figure } = soldier;
      // A soldier without a place now but with one in a second starts at that later place, so he
      // appears there standing.
      const [from, to] = [here[i] ?? next[i], next[i]];
      figure.visible = !!to;
      stopTweens(figure);
      if (!from || !to) return;
      if (Math.hypot(figure.x - from.x, figure.y - from.y) > SECOND / 20)
        Object.assign(figure, { x: from.x, y: from.y });
      const stands = from.x === to.x && from.y === to.y;
      const facing = stands ? 0 : to.facing;
      // The animation is changed only when the direction does; repeating it every second would
      // start the walk anew each time.
      if (soldier.facing !== facing) figure.repeat(facing ? `daiji${facing}` : 'daiji');
      soldier.facing = facing;
      tween<Figure>(figure).to({ x: to.x, y: to.y }, SECOND);
    });
  }
}
