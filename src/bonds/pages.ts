/** The pages of the window, by the number under which others open them. */
export enum BondPage {
  garden = 0,
  banquet = 1,
  bonds = 2,
  battles = 3,
  stories = 4,
}
