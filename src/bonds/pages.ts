/** The pages of the window. Links use these numbers. */
export enum BondPage {
  garden = 0,
  banquet = 1,
  bonds = 2,
  battles = 3,
  stories = 4,
}
