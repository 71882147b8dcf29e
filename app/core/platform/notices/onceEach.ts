/**
 * Phones tell a press on a notification twice: as an event, and as what opened the app. The answer
 * is true only for the first of the two.
 */
export function onceEach() {
  let last: string | undefined;
  return (press: string) => {
    const isNew = press !== last;
    last = press;
    return isNew;
  };
}
