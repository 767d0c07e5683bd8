import type { DisplayObject } from '../src/engine';

/** For tests in Node: a finger taps the middle of a part that is on a stage, or whatever lies above it there. */
export function tap(part: DisplayObject | undefined): void {
  const { x, y } = part!.toStage(part!.width / 2, part!.height / 2);
  const stage = part!.stage!;
  stage.touchBegin(1, x, y);
  stage.touchEnd(1, x, y);
}
