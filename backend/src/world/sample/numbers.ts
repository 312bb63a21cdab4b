/** Who can sign in to the sample community. The code is always 123456. */
export const sampleNumbers = [
  { number: '(200) 300-0001', who: 'leads the class "Sunflowers" and runs its school' },
  { number: '(200) 300-0002', who: 'a second family of that class' },
  { number: '(200) 300-0003', who: 'that class’s Quillet buddy' },
  { number: '(200) 300-0004', who: 'a member of many communities' },
  { number: '(200) 300-0005', who: 'created a class of their own' },
  { number: '(200) 300-0006', who: 'in "Room 4", whose grid nobody has pictured yet' },
  { number: '(200) 300-0010', who: 'invited, not set up yet' },
  { number: '(200) 300-0011', who: 'refused: takes no text messages' },
  { number: '(200) 300-0012', who: 'came by an invite link, not set up yet' },
  { number: '(200) 300-0041', who: 'imported into "Ladybugs", not set up yet' },
  { number: '(200) 300-0042', who: 'the other adult of that family' },
  { number: '(200) 300-0043', who: 'staff and Quillet buddy, not set up yet' },
  { number: 'from (200) 300-1000', who: 'the adults of the other families' },
  { number: 'any other', who: 'unknown' },
];
