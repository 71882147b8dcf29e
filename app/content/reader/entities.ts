/** HTML's names for characters: each line from one code on, "-" where a code has none. */
const NAMES = `
34 quot - - - amp apos
60 lt - gt
160 nbsp iexcl cent pound curren yen brvbar sect uml copy ordf laquo not shy reg macr deg plusmn sup2 sup3 acute micro para middot cedil sup1 ordm raquo frac14 frac12 frac34 iquest Agrave Aacute Acirc Atilde Auml Aring AElig Ccedil Egrave Eacute Ecirc Euml Igrave Iacute Icirc Iuml ETH Ntilde Ograve Oacute Ocirc Otilde Ouml times Oslash Ugrave Uacute Ucirc Uuml Yacute THORN szlig agrave aacute acirc atilde auml aring aelig ccedil egrave eacute ecirc euml igrave iacute icirc iuml eth ntilde ograve oacute ocirc otilde ouml divide oslash ugrave uacute ucirc uuml yacute thorn yuml
338 OElig oelig
352 Scaron scaron
376 Yuml
402 fnof
710 circ
732 tilde
913 Alpha Beta Gamma Delta Epsilon Zeta Eta Theta Iota Kappa Lambda Mu Nu Xi Omicron Pi Rho - Sigma Tau Upsilon Phi Chi Psi Omega
945 alpha beta gamma delta epsilon zeta eta theta iota kappa lambda mu nu xi omicron pi rho sigmaf sigma tau upsilon phi chi psi omega
977 thetasym upsih - - - piv
8194 ensp emsp
8201 thinsp - - zwnj zwj lrm rlm - - - ndash mdash - - - lsquo rsquo sbquo - ldquo rdquo bdquo - dagger Dagger bull - - - hellip
8240 permil - prime Prime
8249 lsaquo rsaquo - - - oline
8260 frasl
8364 euro
8465 image
8472 weierp - - - real
8482 trade
8501 alefsym
8592 larr uarr rarr darr harr
8629 crarr
8656 lArr uArr rArr dArr hArr
8704 forall - part exist - empty - nabla isin notin - ni - - - prod - sum minus
8727 lowast - - radic - - prop infin - ang
8743 and or cap cup int
8756 there4
8764 sim
8773 cong - - asymp
8800 ne equiv - - le ge
8834 sub sup nsub - sube supe
8853 oplus - otimes
8869 perp
8901 sdot
8968 lceil rceil lfloor rfloor
9001 lang rang
9674 loz
9824 spades - - clubs - hearts diams`;

/**
 * Keys are case-sensitive, as they must be: "Dagger" and "dagger" are different characters.
 */
const byName = new Map<string, string>();
// Trimming removes the line break at either end of the table, which would otherwise give empty
// lines.
for (const line of NAMES.trim().split('\n')) {
  const [first, ...names] = line.split(' ');
  // A name's code is the first code of its line plus its position, so a dash must stay to hold its
  // place. In the line that begins with 34, quot is 34, amp is at position 4 and so 38, and apos
  // is 39. The dashes are stored too, but no lookup reaches them, since the pattern for names
  // admits no hyphen.
  for (const [i, name] of names.entries()) {
    byName.set(name, String.fromCodePoint(Number(first) + i));
  }
}
// A hyphen, as in the titles that the app writes itself.
byName.set('#8211', '-');

/**
 * Takes what stands between "&" and ";", and gives undefined for what it does not know, which
 * makes the caller keep the text unchanged.
 */
function character(name: string): string | undefined {
  // A plain name does not match, and the empty array then leaves both parts undefined. "#x1F49A"
  // fills the hexadecimal part, "#039" the decimal one.
  const [, hex, decimal] = /^#(?:x([0-9a-f]+)|(\d+))$/i.exec(name) ?? [];
  // For a plain name this is NaN, which fails the comparison below.
  const code = hex ? Number.parseInt(hex, 16) : Number(decimal);
  // The table goes first, so that its own entry for "#8211" wins over the character with that
  // code. The upper limit is the end of Unicode, beyond which fromCodePoint throws: "#99999999"
  // gives undefined instead.
  return byName.get(name) ?? (code <= 0x10ffff ? String.fromCodePoint(code) : undefined);
}

/** A title as it reads. What is no character's name stays as it is. */
export const decodeEntities = (html: string): string =>
  html.replace(/&(#?\w+);/g, (whole, name) => character(name) ?? whole);
