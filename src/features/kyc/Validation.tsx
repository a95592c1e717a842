export default function Validation() {
  return null;
}
