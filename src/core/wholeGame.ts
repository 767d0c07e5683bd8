import { type Load, loadAhead, whenLoaded } from './load';

let others: Load<unknown> = () => true;

/** The features so far are enough for the login. Those of the game come with this. */
export function expectFeatures(load: Load<unknown>): void {
  others = load;
}

/** Has those of the game on their way before anybody waits for them. */
export function fetchFeatures(): void {
  loadAhead(others);
}

/** Runs `then` as soon as all features are there. */
export function whenComplete(then: () => void, failed?: () => void): void {
  whenLoaded(others, then, failed);
}
