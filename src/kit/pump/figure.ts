/** An amount with its thousands apart and no more decimals than it needs; never below 0. */
export function pumpFigure(value: number) {
  const amount = Number.isFinite(value) && value > 0 ? Math.round(100 * value) / 100 : 0;
  const [whole = '', decimals = ''] = amount.toFixed(2).split('.');
  const rest = decimals.replace(/0+$/, '');
  return whole.replace(/\B(?=(\d{3})+$)/g, ',') + (rest && `.${rest}`);
}
